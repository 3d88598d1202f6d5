/*
 * Runs the window with four extraction lists and the player's furnace. Choosing a tab leads to
 * askFor(), which requests that tab's data; the reply handler turns it into Extractables and
 * passes them to the tab's ExtractView. What a press there sends is set by the ExtractKind the
 * view was made with. Replies to extractions either change single entries or rebuild the list,
 * while every furnace reply leads to a fresh request for the furnace's state. The constants at the
 * end tie each reply type to its handler.
 */
#include "data/equip.h"
#include "data/gift.h"
#include "data/soulGathering.h"
#include "globals/constantType.h"
#include "globals/userData.h"
#include "manager/link/link.h"
#include "net/message/bag.h"
#include "net/message/equipList.h"
#include "net/message/extraction.h"
#include "net/message/heroList.h"
#include "ui/common/dropHero.h"
#include "ui/kit/dropInPanel.h"
#include "ui/kit/tabbedPages.h"
#include "ui/kit/window.h"
#include "ui/panel/equip/equipBreakSurePanel.h"
#include "ui/panel/extract/alchemy/alchemyContainer.h"
#include "ui/panel/extract/extractView.h"
#include "util/bagItem.h"
#include "util/equipPool.h"
#include "util/heroUtil.h"

namespace {

// ASK_HERO follows on from 4 and is 5. The numbers tell the confirmation questions apart.
enum Question { ASK_EQUIPMENT = 4, ASK_HERO, ASK_STONE = 7, ASK_FRAGMENT = 12 };

// Builds the common part of a list entry: the thing given up, its id, what it yields and the
// chance. Callers add the detail text and any refusal themselves.
Extractable offer(const Prize& thing, const Long& id, const Prize& yield, int chance) {
    Extractable made;
    // Assigns the base part alone. The other fields are set afterwards, so nothing copied here can
    // overwrite them.
    static_cast<BagItemVo&>(made) = EquipUtil::getBagItemVo(thing);
    made.id = id;
    made.yield = yield;
    made.chance = chance;
    return made;
}

// A single hero and a selection go out as different messages, but both pass mayDropHeroes() first
// with the number to be given up. The count handed to extract is ignored, as a hero is one piece.
const ExtractKind ExtractHeroSprite{
    .question = ASK_HERO,
    .extract =
        [](const Extractable& hero, int) {
            if (mayDropHeroes(1)) send(CG_LEACH_HEROMessage{.ids = {hero.id}});
        },
    .extractAll =
        [](const std::vector<Long>& ids) {
            if (mayDropHeroes(ids.size())) send(CG_LEACH_HERO_LISTMessage{ids});
        },
    .note =
        "Có thể chọn nhiều tướng. Tướng đã khóa hoặc giữ tháp ở bản đồ này thì không; tháp ở nơi khác sẽ mất tướng."};
const ExtractKind ExtractEquipSprite{
    .question = ASK_EQUIPMENT,
    .extract = [](const Extractable& piece, int) { send(CG_LEACH_EQUIPMessage{.ids = {piece.id}}); },
    .extractAll = [](const std::vector<Long>& ids) { send(CG_LEACH_EQUIP_LISTMessage{ids}); },
    .note = "Có thể chọn nhiều món. Trang bị sẽ biến mất sau khi chiết xuất."};
// The one kind that is counted: part of a stack can go, so the chosen count is sent with the
// stack's id. It has no extractAll.
const ExtractKind ExtractStoneSprite{.question = ASK_STONE,
                                     .extract =
                                         [](const Extractable& stack, int count) {
                                             send(CG_DOGZ_STONE_EXTRACTIONMessage{stack.id, count});
                                         },
                                     .counted = true};
// Sends the stack's id and grade but no count, since a stack goes as a whole. Several stacks at
// once go through extractFragmentsOf() instead.
const ExtractKind ExtractFragmentSprite{.question = ASK_FRAGMENT,
                                        .extract =
                                            [](const Extractable& stack, int) {
                                                send(CG_LEACH_HeroFragmentMessage{stack.id, stack.heroGrade});
                                            },
                                        .note = "Cả chồng tín vật được chiết xuất một lần."};

// Uses the same message as a single stack, but sets the quality alone and names no stack. Nothing
// is sent before the player agrees to the question.
void extractFragmentsOf(Life& shown, int quality) {
    EquipBreakSurePanel::ask(shown, ASK_FRAGMENT, "Chiết xuất toàn bộ tín vật phẩm chất này?",
                             [quality] { send(CG_LEACH_HeroFragmentMessage{.quality = quality}); });
}

// Gives up heroes, equipment, stones and fragments for items, and holds the furnace.
class ExtractPanel final : public DropInPanel {
public:
    ExtractPanel()
        : DropInPanel({.panelId = 174,
                       .isPopType = true,
                       .size = {720, 484},
                       .picture = "panel_bg",
                       .title = "word_extraceTitel"}) {}

    void ask() override { _tabs->choose(HEROES); }
    // Empties the four extraction lists and not the furnace, which askFor() clears separately.
    void clear() override {
        for (const auto& view : _views) view->clear();
    }

    // The message serves as a signal only; the heroes are read from UserData, which must be up to
    // date by then.
    void refreshHeroInfo(const GC_Loading_HeroMessage&) { listHeroes(); }
    void refreshEquipInfo(const GC_Send_Bag_ListMessage& bag) {
        std::vector<Extractable> list;
        for (const auto& piece : EquipUtil::listedFor(EquipUtil::EquipUse::strengthen, bag)) {
            const auto* row = equipExtractData().find(piece->codeId);
            // A piece without a row in the extraction table can't be extracted and is left out,
            // whereas one with a refusal is still listed.
            if (!row) continue;
            // The reference holds only until the list grows again, so the entry is completed
            // within this round.
            auto& one =
                list.emplace_back(offer({Prize::EQUIPMENT, piece->codeId, 1}, piece->id, *row, row->succPercent));
            one.piece = piece;
            one.detail = PrizeItem::levelText(piece->level, piece->starLevel);
            if (piece->jingLianTime) one.detail += substitute(", tinh luyện {0}", {piece->jingLianTime});
            if (int(UserData.vipLv()) < row->vipLimit) one.refusal = substitute("Cần VIP {0}", {row->vipLimit});
            // Comes after the VIP test on purpose of order: a worn piece that also lacks the VIP
            // level shows the request to take it off.
            if (!piece->heroId.isZero()) one.refusal = "Hãy tháo trang bị khỏi tướng trước";
        }
        _views[PIECES]->updateListData(std::move(list));
    }
    void refreshStoneInfo(const GC_DOGZ_STONE_INFOSMessage& held) {
        std::vector<Extractable> list;
        // The whole stack's count goes into the entry; codes without a table row are passed over.
        for (const auto& [id, code, count] : held.stacks)
            if (const auto* row = stoneExtractData().find(code))
                list.push_back(offer({Prize::COLLECTION_ITEM, code, count}, id, row->award, row->succPercent));
        _views[STONES]->updateListData(std::move(list));
    }
    void updateHeroFragmentList(const GC_Hero_Fragment_ListMessage& held) {
        // The hero's code is the fragment's code without its last two digits: 1204 belongs to hero
        // 12.
        constexpr int CODES_A_HERO = 100;
        std::vector<Extractable> list;
        for (const auto& stack : held.stacks) {
            const auto* row = heroExtractData().find(stack.codeId / CODES_A_HERO);
            if (!row || stack.place == ConstantType.EQUIP_TEMP_BAG) continue;
            // The yield is stated for one fragment, while the entry itself carries the size of the
            // stack.
            const Prize ofOne{row->itemType, row->itemId, 1};
            list.push_back(offer({Prize::HERO_FRAGMENT, stack.codeId, stack.num}, stack.id, ofOne, row->succPercent));
        }
        _views[FRAGMENTS]->updateListData(std::move(list));
    }
    void updateAlchemyInfo(const GC_Act_Alchemy_OpenPanelMessage& furnace) { _alchemy->update(furnace); }

    // One body for the single and the list reply. It rebuilds the list from UserData without a new
    // request, so the heroes must be gone from there already.
    template <class Reply>
    void heroExtraceSuccess(const Reply&) {
        listHeroes();
    }
    // Works for any reply with a list of ids in gone. Each is reported with 0 left, and the rest
    // of the list is not rebuilt.
    template <class Reply>
    void equipExtraceSuccess(const Reply& done) {
        for (const Long& id : done.gone) _views[PIECES]->change(id, 0);
    }
    // The reply names the count left in each stack it touched, so the other entries stay
    // untouched.
    void stoneExtraceSuccess(const GC_DOGZ_STONE_EXTRACTIONMessage& done) {
        for (const auto& [id, count] : done.left) _views[STONES]->change(id, count);
    }
    // The reply's content isn't used; extracting by quality can touch many stacks, so the whole
    // list is fetched again.
    void fragmentExtraceSuccess(const GC_LEACH_HeroFragmentMessage&) { send(CG_Hero_Fragment_ListMessage{}); }

    void playAddEffect(const GC_Act_Alchemy_SendMessage& added, const CG_Act_Alchemy_SendMessage& asked) {
        // An owner is named when the material went to a friend's furnace, which AlchemyPanel deals
        // with.
        if (!asked.owner.empty()) return;
        _alchemy->playAddEffect(added.value);
        send(CG_Act_Alchemy_OpenPanelMessage{});
    }
    // Choosing a formula is answered by the same message as refining, so the request decides
    // whether the effect plays. The state is fetched in both cases, which is how a newly chosen
    // formula gets shown.
    void playAlchemyEffect(const GC_Act_Alchemy_OptMessage&, const CG_Act_Alchemy_OptMessage& asked) {
        if (asked.operation == CG_Act_Alchemy_OptMessage::REFINE) _alchemy->playAlchemyEffect();
        send(CG_Act_Alchemy_OpenPanelMessage{});
    }
    void collected(const GC_Act_Alchemy_Collect_OptMessage&) { send(CG_Act_Alchemy_OpenPanelMessage{}); }

private:
    // The values are both tab numbers and indexes into _views, so they must follow the order in
    // which the pages are added. ALCHEMY is a tab only; _views has no entry for it.
    enum Tab { HEROES, PIECES, STONES, FRAGMENTS, ALCHEMY };

    void initChildUI() override {
        _tabs = put(make<TabbedPages>([this](int tab) { askFor(tab); }), {30, 38});
        const TabLook narrow{.background = "Alchemy_menu_normal", .selected = "Alchemy_menu_select"};
        const TabLook wide{.background = "Alchemy_menu_long_normal", .selected = "Alchemy_menu_long_select"};
        // Takes the look by value, so the narrow and wide patterns can be used again for the next
        // tab.
        const auto add = [this](TabLook look, const std::string& word, const ExtractKind& kind) {
            const std::string resting = word + "Normal";
            look.word = resting;
            look.selectedWord = word;
            _views.push_back(_tabs->add(look, make<ExtractView>(kind)));
        };
        add(narrow, "word_extraceHeroTap", ExtractHeroSprite);
        add(narrow, "word_extraceEquipTap", ExtractEquipSprite);
        add(wide, "word_extraceStoneTap", ExtractStoneSprite);
        add(wide, "word_extraceFragment", ExtractFragmentSprite);
        _views[FRAGMENTS]->table->button(
            {.at = {250, 296}, .background = ButtonUtil::MiddleYellow, .label = "Hàng Loạt"},
            [this] { Link{.panel = 447}(std::function([this](int quality) { extractFragmentsOf(shown, quality); })); });
        // Has a written label where the other tabs use a picture of their word.
        TabLook furnace = narrow;
        furnace.label = "Luyện Đan";
        _alchemy = _tabs->add(furnace, make<AlchemyContainer>());
    }

    // Needs _alchemy and all views in place, so it must not run before initChildUI() is done.
    void askFor(int tab) {
        // Changing tabs drops what was picked on every page, not just on the one being left.
        if (!Occasion.isAnew) {  // else what he has picked stays
            clear();
            _alchemy->clear();
        }
        if (tab == HEROES) send(CG_Loading_HeroMessage{});
        if (tab == PIECES) send(CG_Get_Bag_ListMessage{});
        if (tab == STONES) send(CG_DOGZ_STONE_INFOSMessage{});
        if (tab == FRAGMENTS) send(CG_Hero_Fragment_ListMessage{});
        if (tab == ALCHEMY) send(CG_Act_Alchemy_OpenPanelMessage{});
    }

    void listHeroes() {
        std::vector<Extractable> list;
        for (const auto& hero : UserData.hero) {
            const auto* row = heroExtractData().find(hero->heroCode);
            // Leaves out heroes that have no extraction row, are locked, hold a tower or are in
            // HeroUtil's list. They don't appear at all, unlike equipment that is listed with a
            // refusal.
            if (!row || hero->isLock || hero->isInTower || HeroUtil::isInList(hero->id)) continue;
            auto& one = list.emplace_back(offer({Prize::HERO, hero->heroCode, 1}, hero->id, *row, row->succPercent));
            one.detail = PrizeItem::levelText(hero->level, hero->lvStar());
        }
        _views[HEROES]->updateListData(std::move(list));
    }

    Ref<TabbedPages> _tabs;
    std::vector<Ref<ExtractView>> _views;
    Ref<AlchemyContainer> _alchemy;
};
const PanelEntry<ExtractPanel> entry{"extractPanel"};
const ReplyTo<&ExtractPanel::refreshHeroInfo> onHeroes;
const LatestReplyTo<&ExtractPanel::refreshEquipInfo> onPieces;
const ReplyTo<&ExtractPanel::refreshStoneInfo> onStones;
const ReplyTo<&ExtractPanel::updateHeroFragmentList> onFragments;
const ReplyTo<&ExtractPanel::updateAlchemyInfo> onFurnace;
// The template gives a separate function for each reply type, so each needs its own registration.
const ReplyTo<&ExtractPanel::heroExtraceSuccess<GC_LEACH_HEROMessage>> onHeroGone;
const ReplyTo<&ExtractPanel::heroExtraceSuccess<GC_LEACH_HERO_LISTMessage>> onHeroesGone;
const ReplyTo<&ExtractPanel::equipExtraceSuccess<GC_LEACH_EQUIPMessage>> onPieceGone;
const ReplyTo<&ExtractPanel::equipExtraceSuccess<GC_LEACH_EQUIP_LISTMessage>> onPiecesGone;
const ReplyTo<&ExtractPanel::stoneExtraceSuccess> onStonesGone;
const ReplyTo<&ExtractPanel::fragmentExtraceSuccess> onFragmentsGone;
const ReplyTo<&ExtractPanel::playAddEffect> onAdded;
const ReplyTo<&ExtractPanel::playAlchemyEffect> onOperated;
const ReplyTo<&ExtractPanel::collected> onCollected;

}  // namespace
