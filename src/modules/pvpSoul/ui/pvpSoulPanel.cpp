/*
 * Lets the player pick a hero and see, change, improve or sell war souls. The hero list comes
 * first; select() marks one hero and asks for his soul, and describe() either shows the sheet of
 * it or, if he has none, asks for the souls owned, which listSouls() lays out as cards. Sheet and
 * cards share one place, so showing one hides the other. _heroId ties it together: answers are
 * checked against it, and the cards' actions are sent for it.
 */
#include "com/zolt/resource/resourcePath.h"
#include "manager/link/lord.h"
#include "modules/pvpSoul/soulTexts.h"
#include "net/message/pvpSoul.h"
#include "ui/common/rewards.h"
#include "ui/kit/actionCard.h"
#include "ui/kit/ask.h"
#include "ui/kit/textRow.h"
#include "ui/kit/window.h"
#include "util/heroUtil.h"

namespace {

using Info = GC_PvpSoul_Hero_InfoMessage;

// What a hero's soul gives him, and the ways to make it more.
class SoulSheet final : public View {
public:
    // Builds the sheet anew for each soul, so the old children must go first or they would pile
    // up. The buttons' lambdas hold copies of the soul or its hero id, because they are called
    // long after the reply was handled.
    void show(const Info& soul, Call change) {
        removeChildren();
        inset({0, 0, 350, 390});
        put(make<SWFLoader>(soulPicture(soul.soulCode)), {14, 12})->resize(64, 64);
        text({.at = {90, 16}, .width = 250, .size = 13})
            ->myHtmlText(substitute("{0}<br>Cường hóa +{1}   Tinh luyện +{2}",
                                    {soulName(soul.soulCode), soul.strengthenLevel, soul.refineLevel}));
        addFigures(soul);

        int place = 0;
        const auto add = [&](std::string_view label, Call press) {
            // Three buttons to a row: place 4 is the second of the second row, at x 130 and y 311.
            button({.at = {18.0 + place % 3 * 112, 274.0 + place / 3 * 37}, .label = label}, std::move(press));
            ++place;
        };
        const Long hero = soul.heroId;
        // The arguments must fit the Shows<> of the window opened: the whole Info for
        // strengthening and refining, the hero for gems, the hero and soul code for gathering.
        add("Cường hóa", [soul] { Link{.panel = SoulPanels::STRENGTHEN}(soul); });
        add("Tinh luyện", [soul] { Link{.panel = SoulPanels::REFINE}(soul); });
        add("Khảm ngọc", [hero] { Link{.panel = SoulPanels::GEMS, .showFirst = true}(hero); });
        add("Tụ hồn", [soul] { Link{.panel = SoulPanels::GATHER, .showFirst = true}(soul.heroId, soul.soulCode); });
        add("Đồng hóa", [soul] { LinkManager::toPvpTongHuaPanel(soul.heroId, soul.soulCode); });
        add("Chuyên tinh", [this, hero] {
            confirmThen(lifeAround(*this),
                        "Tăng một cấp chuyên tinh?<br>" + stepPrice(CG_PvpSoul_ZhuanjingMessage::type),
                        CG_PvpSoul_ZhuanjingMessage{hero});
        });
        add("Trùng sinh", [this, hero] {
            confirmThen(lifeAround(*this), "Cường hóa và tinh luyện trở về 0, nguyên liệu được hoàn lại. Xác nhận?",
                        CG_PvpSoul_ResetMessage{hero});
        });
        add("Đổi hồn", std::move(change));
    }

private:
    void addFigures(const Info& soul) {
        constexpr std::string_view SOURCES[]{"Chiến hồn", "Cường hóa", "Tinh luyện", "Ngọc", "Đồng hóa", "Tụ hồn"};
        // The lambda is mutable because it keeps y between calls: the heading stands at 88, the
        // rows follow at 113, 138 and so on.
        auto next = [this, y = 88.0](uint32_t color, std::vector<Value> cells) mutable {
            put(make<TextRow>(TextRowLook{.columns = {{110, "left"}, {70}, {70}, {70}}, .color = color}),
                {16, std::exchange(y, y + 25)})
                ->update({cells});
        };
        next(Ink::label, {"Nguồn", "Công", "Tốc", "Máu"});
        // Entries are named by their position, so the fourth is the share of the gems. Attack and
        // hp come in hundredths, speed does not.
        for (size_t i = 0; i < soul.attList.size(); ++i)
            next(Ink::plain,
                 {SOURCES[i], soul.attList[i].attack / 100, soul.attList[i].speed, soul.attList[i].hp / 100});
    }
};

// The heroes who may wear a soul; beside them the soul of one, or those that he could wear.
class PvpSoulPanel final : public BasePanel {
public:
    PvpSoulPanel()
        : BasePanel({.panelId = 687,
                     .isMask = true,
                     .size = {740, 470},
                     .title = "PvpSoul_mainTitle",
                     .close = SoulPanels::CLOSE}) {}

    void ask() override { send(CG_PvpSoul_HeroMessage{}); }
    void listHeroes(const GC_PvpSoul_HeroMessage& heroes) {
        _wearers = heroes.list;
        // A refresh keeps the selected hero if he is still listed, else the first is taken. With
        // no heroes nothing is selected and no soul is asked for.
        const bool isStillThere = std::ranges::count(_wearers, _heroId, &SoulWearer::heroId);
        if (!_wearers.empty()) select(isStillThere ? _heroId : _wearers.front().heroId);
    }
    void describe(const Info& soul) {
        // Answers can come for a hero selected earlier, or after another window closed; those for
        // anyone but the present hero are dropped.
        if (soul.heroId != _heroId) return;
        // Nothing is shown yet in this case; the cards appear once listSouls() has its answer.
        if (!soul.soulCode) return offerSouls();
        _sheet->show(soul, offerSouls);
        _sheet->visible = true;
        _souls->visible = _none->visible = false;
    }
    void listSouls(const GC_PvpSoul_ListMessage& souls) {
        std::vector<CardFace> faces;
        for (const auto& soul : souls.list) faces.push_back(faceOf(soul));
        _souls->show(faces, Refill::samePage);
        _sheet->visible = false;
        _souls->visible = true;
        // The hint stands in for the cards when the player owns no soul at all.
        _none->visible = faces.empty();
    }
    void sold(const GC_PvpSoul_SellMessage&) { offerSouls(); }
    void mastered(const GC_PvpSoul_ZhuanjingMessage& now) {
        AutoTip::addItem(substitute("Chuyên tinh đạt cấp {0}", {now.number}));
        // Selecting the same hero again asks for his new figures while the old sheet stays in
        // view.
        select(_heroId);
    }
    void wasReset(const GC_PvpSoul_ResetMessage& refund) {
        showRewards(refund.list);
        select(_heroId);
    }
    void clear() override {
        _heroes->show(std::vector<CardFace>());
        _sheet->visible = _souls->visible = _none->visible = false;
    }

private:
    void initChildUI() override {
        _heroes = put(ActionCard::list(1, 4), {26, 52});
        _sheet = put(make<SoulSheet>(), {366, 52});
        _souls = put(ActionCard::list(1, 4), {376, 52});
        _none = text({.at = {366, 200}, .width = 350, .color = Ink::faint, .size = 14, .align = "center"});
        _none->mytext("Chưa có chiến hồn nào.\nHãy đến Tiệm hồn.");
        // Nothing may show before the first answers, so the freshly made parts are hidden at once.
        clear();
    }
    void select(Long heroId) {
        if (heroId != _heroId) _sheet->visible = _souls->visible = _none->visible = false;  // all that is the former's
        // Set before the request goes out, since describe() compares the answer with it.
        _heroId = heroId;
        std::vector<CardFace> faces;
        for (const auto& one : _wearers) {
            const HeroRef hero = HeroUtil::getHeroByHeroID(one.heroId);
            faces.push_back({hero ? ResourcePath.getHeroUrl(hero->imgKey) : "",
                             wearerName(one.heroId),
                             soulName(one.soulCode),
                             {},
                             one.heroId == heroId,
                             [this, id = one.heroId] { select(id); }});
        }
        _heroes->show(faces, Refill::samePage);
        send(CG_PvpSoul_Hero_InfoMessage{heroId});
    }
    static void offerSouls() { send(CG_PvpSoul_ListMessage{}); }
    CardFace faceOf(const OwnedSoul& soul) {
        // A soul is worn by this hero, by another, or by nobody, which a zero hero id stands for.
        const bool isHis = soul.heroId == _heroId, isFree = soul.heroId.isZero();
        // An empty soul id takes off the one he wears; the soul's own id puts it on. The id is
        // fixed with the card, while _heroId is read at the press.
        const auto wear = [this, id = isHis ? Long() : soul.soulId] {
            // A full refresh is needed, not just a new sheet, because the heroes' cards name the
            // soul that each wears.
            send(CG_PvpSoul_HeroUpMessage{_heroId, id}, shown, {.done = [this] { refresh(); }});
        };
        const auto sell = [this, soul] {
            confirmThen(shown, substitute("Bán {0} và nhận lại toàn bộ tinh hoa?", {soulName(soul.soulCode)}),
                        CG_PvpSoul_SellMessage{soul.soulId});
        };
        return {soulPicture(soul.soulCode),
                soulName(soul.soulCode),
                substitute("Cường hóa +{0}<br>{1}", {soul.level, isFree ? "Chưa ai đeo" : wearerName(soul.heroId)}),
                {{isHis ? "Tháo" : "Đeo", wear}, {"Bán", sell, isFree}},
                isHis};
    }

    std::vector<SoulWearer> _wearers;
    Long _heroId;
    Ref<ActionCard::List> _heroes, _souls;
    Ref<SoulSheet> _sheet;
    Ref<GameTextField> _none;
};
const PanelEntry<PvpSoulPanel> entry{"pvpSoulPanel"};
const ReplyTo<&PvpSoulPanel::listHeroes> onHeroes;
const ReplyTo<&PvpSoulPanel::describe> onSoul;
const ReplyTo<&PvpSoulPanel::listSouls> onSouls;
const ReplyTo<&PvpSoulPanel::sold> onSold;
const ReplyTo<&PvpSoulPanel::mastered> onMastery;
const ReplyTo<&PvpSoulPanel::wasReset> onReset;

}  // namespace
