/*
 * Shows a notice about the hero of a stage and calls back when it closes. show stores the
 * callback, fills the fields and starts the reading time; the timer then closes the panel by the
 * same way as the player would, through close. arrive and leave only supply the flight, and both
 * use goal to describe where it ends.
 */
#include "com/zolt/frame.h"
#include "com/zolt/global/global.h"
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/utils/tween.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/dungeon.h"
#include "data/hero.h"
#include "ui/kit/movingPanel.h"
#include "ui/kit/shows.h"
#include "util/constUtil.h"
#include "util/stringUtil.h"

namespace {

// The hero who holds a stage is wanted. The notice flies in, stays for a while and flies out again; then the battle
// goes on.
class WantedPanel final : public MovingPanel, public Shows<const DungeonTemplateData*, Call> {
public:
    WantedPanel() : MovingPanel({.panelId = 40, .isMask = true, .picture = "wanted_bg", .close = {""}}) {}

    void show(const DungeonTemplateData* stage, Call closed) override {
        constexpr double READ = 5000;
        _closed = std::move(closed);
        // Without a stage or a known hero the fields stay as they are, but the timer below still
        // runs, so the callback is reached.
        if (const auto* const hero = stage ? heroData().find(stage->npcId) : nullptr) {
            _img->load(ResourcePath.getHeroUrl(hero->imgKey));
            _nameTxt->myHtmlText(
                substitute("<font color='#{0}' size='{1}'>{2}</font>", {colorStr(hero->grade), 24, hero->name}));
            _dropTxt->myHtmlText(stage->npcDropDesc);
            _descTxt->myHtmlText(hero->des);
        }
        // Bound to the time the panel is shown, so it does not strike after an earlier closing.
        after(shown, READ, [this] { closeHandler(); });
    }

    void close() override {  // whoever closes it: the battle must not wait for ever
        MovingPanel::close();
        // The callback is taken out before it is called, so a second close, even from within the
        // callback, does not call it again.
        if (const Call closed = std::exchange(_closed, {})) closed();
    }
    void clear() override {
        _img->clear();
        for (const auto& field : {_nameTxt, _dropTxt, _descTxt}) field->text("");
    }

private:
    void arrive() override {
        // The resting place has to be read before the panel is moved out beyond the top left
        // corner, as it is where the flight ends.
        const Point middle{x, y};
        moveTo({-frameWidth() / 2, -frameHeight() / 2});
        scale(0.5);
        rotation = 45;
        tween(shown, *this, FLIGHT, goal(middle, 1, 0));
    }
    void leave() override {
        // Leaves beyond the top right corner, shrinking to half and turning the other way from the
        // arrival.
        leaveTo(FLIGHT, goal({Global.GAME_WIDTH() + frameWidth() / 2, -frameHeight() / 2}, 0.5, -45));
    }
    static TweenTo goal(Point to, double size, double turn) {
        return {.x = to.x, .y = to.y, .scaleX = size, .scaleY = size, .rotation = turn, .ease = ease::linear};
    }

    void initChildUI() override {
        constexpr double PORTRAIT = 123;
        const double width = frameWidth(), left = (width - PORTRAIT) / 2;
        picture("wanted_imgBorder", {left - 6, 84});
        _img = put(make<SWFLoader>(), {left, 90});
        _img->width(PORTRAIT);
        _img->height(PORTRAIT);
        _nameTxt = text({.at = {0, 222}, .width = width, .size = 24, .bold = true, .align = "center"});
        _dropTxt = text({.at = {20, 258}, .width = width - 40, .size = 13, .bold = true, .align = "center"});
        _descTxt = text({.at = {30, 284}, .width = width - 60, .size = 12});
    }

    static constexpr double FLIGHT = 0.7;  // seconds
    Call _closed;
    Ref<SWFLoader> _img;
    Ref<GameTextField> _nameTxt, _dropTxt, _descTxt;
};
const PanelEntry<WantedPanel> panel{"wantedPanel"};

}  // namespace
