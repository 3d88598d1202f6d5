/*
 * Lists the horses fit for devouring in a paged grid, and sends the ids of the picked one or of
 * the whole page. Horse info replies refill the grid from UserData.horse by way of
 * mayBeDevoured(), while the reply to a devouring leaves the grid alone and calls
 * HorseUtil::askAnew(). The selection is kept nowhere but in the visibility of the cells' frames.
 */
#include "data/globalDes.h"
#include "data/row.h"
#include "globals/userData.h"
#include "net/message/horse.h"
#include "net/message/therion.h"
#include "ui/common/errorTip.h"
#include "ui/kit/pagedCells.h"
#include "ui/kit/window.h"
#include "ui/panel/common/equipItem.h"
#include "util/horseUtil.h"

namespace {

bool mayBeDevoured(const EquipVo& horse) {
    constexpr int EDIBLE_HORSES = 26, LEAST_QUALITY = 5;
    const auto* codes = globalDes().find(EDIBLE_HORSES);
    // Only an untrained horse without a hero passes, and its code has to be on the list. The list
    // is split before comparing, so code 10 does not match an entry 101.
    return codes && horse.level == 1 && horse.starLevel == 0 && horse.heroId.isZero() && horse.trait >= LEAST_QUALITY &&
           std::ranges::count(splitText(codes->des1, "|"), std::to_string(horse.codeId));
}

class DevourCell final : public View {
public:
    explicit DevourCell(EquipItem::Handler click) {
        item = put(make<EquipItem>(std::move(click)), {});
        item->nameTextField()->visible = false;
        frame = picture("Therion_selected", {}, {86, 96});
        // The frame lies over the item and would otherwise catch the clicks meant for it.
        frame->mouseEnabled = false;
    }
    void update(const EquipRef& horse) {
        item->update(horse, false);
        // Cells are used again for other horses, so the mark must not pass to whichever horse
        // comes next.
        frame->visible = false;
    }
    void clear() {
        item->clear();
        frame->visible = false;
    }

    Ref<EquipItem> item;
    Ref<Image> frame;
};

// Feeds spare horses to the beasts, for their material.
class DevourPanel final : public BasePanel {
public:
    DevourPanel()
        : BasePanel(
              {.panelId = 476, .isMask = true, .isPopType = true, .size = {500, 400}, .title = "Therion_devourTitle"}) {
    }

    void clear() override {
        for (const auto& cell : _grid->cells) cell->clear();
    }

    void update(const GC_getHorseInfosMessage&) {
        std::vector<EquipRef> list;
        for (const auto& horse : UserData.horse)
            if (mayBeDevoured(*horse)) list.push_back(horse);
        // Staying on the same page lets the player go on devouring from where he was.
        _grid->show(std::move(list), Refill::samePage);
    }

private:
    void initChildUI() override {
        inset({20, 40, 460, 292});
        const auto select = [this](EquipItem& item) {
            // Compares addresses, so marking one cell also takes the mark off the others.
            for (const auto& cell : _grid->cells) cell->frame->visible = cell->item.get() == &item;
        };
        const CellGrid grid{.columns = 6,
                            .rows = 3,
                            .step = {90, 100},
                            .empty = EmptyCell::cleared,
                            .pager = Point{218, 304},
                            .leastPages = 0};
        _grid = put(make<PagedCells<DevourCell>>(grid, [&] { return make<DevourCell>(select); }), {30, 50});
        _grid->scale(0.82);
        button({.at = {120, 344}, .word = "Therion_txt8", .background = "Artifact_btn"}, [this] { devour(false); });
        button({.at = {282, 344}, .word = "Therion_txt7", .background = "Artifact_btn"}, [this] { devour(true); });
    }

    // The grid's cells hold just the page on display, so wholePage does not reach horses on other
    // pages. Empty cells are skipped, and without wholePage at most one id is sent.
    void devour(bool wholePage) const {
        CG_THERION_EAT_HORSEMessage request;
        for (const auto& cell : _grid->cells)
            if (cell->item->data() && (wholePage || cell->frame->visible))
                request.ids.push_back(cell->item->data()->id);
        if (request.ids.empty())
            ErrorTip::getInstance().alert("Hãy chọn ngựa để luyện hóa");
        else
            send(request);
    }

    Ref<PagedCells<DevourCell>> _grid;
};
const PanelEntry<DevourPanel> entry{"devourPanel"};
const ReplyTo<&DevourPanel::update> onHorses;

// A free function, so the reply is handled without needing the panel.
void takeDevouring(const GC_THERION_EAT_HORSEMessage&) { HorseUtil::askAnew(); }
const OnReply<&takeDevouring> onDevoured;

}  // namespace
