/*
 * Lets the player tick kinds of horses and sends them as two lists, one of qualities and one of
 * codes, for the horse whose id show() has stored. The boxes are made from KINDS in order, so a
 * box's index leads back to its kind in start().
 */
#include "net/message/horse.h"
#include "ui/common/errorTip.h"
#include "ui/component/tickBox.h"
#include "ui/kit/window.h"
#include "util/constUtil.h"

namespace {

constexpr int NAMED = 5;  // the quality of the horses with a name
struct HorseKind {
    int quality, code = 0;
};
// The order also picks the captions, horse_batch_strong1 to 9, and the layout counts on the four
// kinds without a code coming first.
constexpr HorseKind KINDS[]{{1},           {2},           {3},           {4},          {NAMED, 5701},
                            {NAMED, 5702}, {NAMED, 5703}, {NAMED, 5709}, {NAMED, 5704}};

// Which kinds of horses one horse is to be strengthened with, all at once.
class HorseStrongBatchPanel final : public BasePanel, public Shows<Long> {
public:
    HorseStrongBatchPanel()
        : BasePanel({.panelId = 182,
                     .isMask = true,
                     .isPopType = true,
                     .size = {360, 270},
                     .frame = FrameStyle::small,
                     .title = "horseStrongPanel_strongtxt"}) {}

    void show(Long horseId) override { _horseId = horseId; }
    void clear() override {
        _horseId = {};
        for (const auto& box : _boxes) box->selected(false);
    }

private:
    void initChildUI() override {
        inset({20, 42, 320, 168});
        for (const auto& kind : KINDS) {
            // Kinds with a code start again at the top of the right column: place 6 becomes row 2,
            // at y = 54 + 60 = 114.
            const auto place = int(_boxes.size()), row = kind.code ? place - 4 : place;
            _boxes.push_back(put(make<CheckBox>(), {kind.code ? 196.0 : 46.0, 54 + 30.0 * row}));
            _boxes.back()->htmlText(substitute(getString("horse_batch_strong" + std::to_string(place + 1)),
                                               {"#" + colorStr(kind.quality)}));
        }
        centreAcross(*button({.at = {0, 222}, .word = "equipStrong_word1"}, [this] { start(); }));
    }

    void start() {
        std::vector<std::string> qualities, codes;
        for (size_t i = 0; i < _boxes.size(); ++i) {
            const auto [quality, code] = KINDS[i];
            if (_boxes[i]->selected()) (code ? codes : qualities).push_back(std::to_string(code ? code : quality));
        }
        // Codes need their quality in the list too, but just once. Boxes 2 and 5 ticked give the
        // qualities "2,5" and the codes "5701".
        if (!codes.empty()) qualities.push_back(std::to_string(NAMED));
        // This one test is enough, as any ticked code has added its quality above.
        if (qualities.empty()) return ErrorTip::getInstance().alert(getString("horse_batch_error"));
        send(CG_batch_improveHorseMessage{_horseId, StringUtil::join(qualities, ","), StringUtil::join(codes, ",")});
    }

    Long _horseId;
    std::vector<Ref<CheckBox>> _boxes;
};
const PanelEntry<HorseStrongBatchPanel> entry{"horseStrongBatchPanel"};

}  // namespace
