// The three windows in which a soul rises step by step: strengthening, refining and assimilation.
#include "com/zolt/views/component/controls/swfLoader.h"
#include "modules/pvpSoul/soulTexts.h"
#include "net/message/pvpSoul.h"
#include "ui/kit/window.h"

namespace {

using Info = GC_PvpSoul_Hero_InfoMessage;

// Lays the common look over a window's own flags: the id and title stay the caller's, while size,
// mask, pop type and close picture are overwritten.
PanelFlags stepWindow(PanelFlags flags) {
    flags.isMask = flags.isPopType = true;
    flags.size = {440, 320};
    flags.close = SoulPanels::CLOSE;
    return flags;
}

// Common frame of the step windows: a picture, a state text and a column of steps. A derived
// window calls showSoul() when it is shown and showState() whenever a level is known. Both write
// to parts that initChildUI() makes, so an override must call this one too.
class SoulStepPanel : public BasePanel {
public:
    void close() override {
        BasePanel::close();
        send(CG_PvpSoul_Hero_InfoMessage{_soul.heroId});  // for the window beneath
    }

protected:
    explicit SoulStepPanel(PanelFlags flags) : BasePanel(stepWindow(flags)) {}

    void initChildUI() override {
        inset({26, 50, 388, 124});
        _picture = put(make<SWFLoader>(), {46, 68});
        _picture->resize(88, 88);
        _state = text({.at = {154, 72}, .width = 250, .size = 14, .leading = 8});
    }
    void addStep(std::string_view label, std::string_view price, Call take) {
        // The counter moves on with each call, so the first step stands at y 190 and the second at
        // 240.
        const double y = 190 + 50 * _steps++;
        text({.at = {40, y + 7}, .width = 260})->myHtmlText(price);
        button({.at = {304, y}, .background = ButtonUtil::FourWord, .label = label}, std::move(take));
    }
    void showSoul(const SoulWearer& soul) {
        // Must be set before showState(), which takes both names from it.
        _soul = soul;
        _picture->load(soulPicture(soul.soulCode));
        showState("");
    }
    void showState(std::string_view html) {
        _state->myHtmlText(substitute("{0}  ({1})<br>{2}", {soulName(_soul.soulCode), wearerName(_soul.heroId), html}));
    }
    SoulWearer _soul;

private:
    int _steps = 0;
    Ref<SWFLoader> _picture;
    Ref<GameTextField> _state;
};

class PvpSoulStrengthenPanel final : public SoulStepPanel, public Shows<Info> {
public:
    using Step = CG_PvpSoul_Strengthen_OptMessage;
    PvpSoulStrengthenPanel() : SoulStepPanel({.panelId = 688, .title = "PvpSoul_strengthenTitle"}) {}
    void show(Info soul) override {
        showSoul(soul);
        // showSoul() has just blanked the state, so the level follows it, straight from the Info
        // that was passed in.
        showLevel(soul.strengthenLevel);
    }
    void risen(const GC_PvpSoul_Strengthen_OptMessage& now, const Step& asked) {
        // The answer is used for the new level only; whose it is comes from the request. If the
        // window now shows another hero, it is ignored.
        if (asked.heroId == _soul.heroId) showLevel(now.number);
    }

private:
    void initChildUI() override {
        SoulStepPanel::initChildUI();
        // Offers one step or ten at once, with the price multiplied to match: a cost of 5 reads 5
        // and 50.
        for (const int times : {1, 10})
            addStep(substitute("{0} lần", {times}), stepPrice(Step::type, times), [this, times] {
                send(Step{_soul.heroId, times});
            });
    }
    void showLevel(int level) { showState(substitute("Cấp cường hóa: {0}", {level})); }
};
const PanelEntry<PvpSoulStrengthenPanel> strengthening{"pvpSoulStrengthenPanel"};
const ReplyTo<&PvpSoulStrengthenPanel::risen> onStrengthened;

class PvpSoulRefinePanel final : public SoulStepPanel, public Shows<Info> {
public:
    using Step = CG_PvpSoul_Refine_OptMessage;
    using Leap = CG_PvpSoul_Refine_UpgradeMessage;
    PvpSoulRefinePanel() : SoulStepPanel({.panelId = 689, .title = "PvpSoul_refineTitle"}) {}
    void show(Info soul) override {
        showSoul(soul);
        showLevel(soul.refineLevel);
    }
    // Serves the ordinary step and the leap alike, as both replies carry the new level in number
    // and both requests the hero.
    template <class Reply, class Asked>
    void risen(const Reply& now, const Asked& asked) {
        if (asked.heroId == _soul.heroId) showLevel(now.number);
    }

private:
    void initChildUI() override {
        SoulStepPanel::initChildUI();
        // Step and leap are priced apart, each by the row of its own message type.
        addStep("Tinh luyện", stepPrice(Step::type), [this] { send(Step{_soul.heroId}); });
        addStep("Đột phá", stepPrice(Leap::type), [this] { send(Leap{_soul.heroId}); });
    }
    void showLevel(int level) { showState(substitute("Cấp tinh luyện: {0}", {level})); }
};
const PanelEntry<PvpSoulRefinePanel> refining{"pvpSoulRefinePanel"};
const ReplyTo<&PvpSoulRefinePanel::risen<GC_PvpSoul_Refine_OptMessage, PvpSoulRefinePanel::Step>> onRefined;
const ReplyTo<&PvpSoulRefinePanel::risen<GC_PvpSoul_Refine_UpgradeMessage, PvpSoulRefinePanel::Leap>> onLeap;

class PvpSoulTonghuaPanel final : public SoulStepPanel, public Shows<Long, int> {
public:
    using Step = CG_PvpSoul_TongHuaMessage;
    PvpSoulTonghuaPanel() : SoulStepPanel({.panelId = 742, .title = "PvpSoul_tongHuaTitle"}) {}
    // No level is known at this point, so the state stays blank below the names until update()
    // accepts an answer.
    void show(Long heroId, int soulCode) override { showSoul({heroId, soulCode}); }
    template <class Reply, class Asked>
    void update(const Reply& now, const Asked& asked) {
        // Checked by soul code and not by hero, since that is what both requests hold in number.
        if (asked.number == _soul.soulCode)
            showState(substitute("Cấp đồng hóa: {0}<br>Nguyên liệu có: {1}", {now.level, now.held}));
    }

private:
    void initChildUI() override {
        SoulStepPanel::initChildUI();
        addStep("Đồng hóa", stepPrice(Step::type), [this] { send(Step{_soul.heroId, _soul.soulCode}); });
    }
};
const PanelEntry<PvpSoulTonghuaPanel> assimilation{"pvpSoulTonghuaPanel"};
// Looking and stepping are both answered with a level and the material held, so one template takes
// the two pairs.
const ReplyTo<&PvpSoulTonghuaPanel::update<GC_PvpSoul_TongHua_PanelMessage, CG_PvpSoul_TongHua_PanelMessage>> onLook;
const ReplyTo<&PvpSoulTonghuaPanel::update<GC_PvpSoul_TongHuaMessage, CG_PvpSoul_TongHuaMessage>> onAssimilated;

}  // namespace
