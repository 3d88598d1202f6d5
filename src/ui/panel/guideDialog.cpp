/*
 * Plays a talk between heroes, line by line, over a veiled stage. openTalk() gathers the lines,
 * say() places the box, type() writes the text and clicked() moves on. The first line slides in
 * and the later ones appear in place. After the last click the dialog closes and calls the
 * caller's end.
 */
#include "ui/panel/guideDialog.h"

#include "com/zolt/global/gameLayers.h"
#include "com/zolt/utils/tween.h"
#include "data/guide.h"
#include "data/hero.h"
#include "globals/userData.h"
#include "ui/kit/playOnce.h"
#include "ui/kit/veil.h"

GuideDialog::GuideDialog() {
    on(mouse::CLICK, [this](const Event& click) { clicked(click); });
}

// A talk still running is dropped without its end being called. Ids with no row or no hero are
// skipped, and if none is left, end runs at once. _end is stored after close(), which empties it.
void GuideDialog::openTalk(const std::vector<int>& ids, Call end) {
    close();
    _talks.clear();
    for (const int id : ids) {
        const auto* row = dialogGuide().find(id);
        const auto* hero = row ? heroData().find(row->heroCode) : nullptr;
        if (!hero) continue;
        _talks.push_back(
            {hero->imgKey, hero->name, row->dialogTxt, {double(row->x), double(row->y)}, row->direction == 1});
    }
    if (_talks.empty()) {
        if (end) end();
        return;
    }
    _end = std::move(end);
    _index = 0;
    drawVeil(graphics(), 0.1);
    Global.game->panelLayer->addChild(this);
    say(true);
}

void GuideDialog::say(bool isFirst) {
    const Talk& talk = _talks[_index];
    removeChild(_box);
    _box = talk.fromLeft ? _left : _right;
    _box->speaker(talk.title, talk.heroImgKey);
    _box->contentTxt("");
    _box->showSign(false);
    // Neither typing nor said during the slide, so clicks do nothing until type() has begun.
    _said = false;
    put(_box, talk.at);
    if (!isFirst) return type();

    askForAgreement();
    const double width = Global.GAME_WIDTH();
    const auto line = playOnce(_talking, {"SpeedLine", "fightScene"},
                               ClipShow{.at = Point{talk.fromLeft ? 0 : width, talk.at.y}, .parent = this});
    if (line && !talk.fromLeft) line->scaleX = -1;
    _box->x = talk.fromLeft ? width : -_box->width();
    tween(_talking, *_box, 0.5, {.x = talk.at.x, .ease = ease::bounceOut, .delay = 0.1, .end = [this] { type(); }});
}

void GuideDialog::type() {
    _typewriter.type(
        _talks[_index].content, [this](std::string_view words) { _box->contentTxt(words); },
        [this] {
            _said = true;
            _box->showSign(true);
        });
}

// Whoever plays for the first time agrees to the terms; the tick is set, and without it the story waits.
void GuideDialog::askForAgreement() {
    // The box is made once for this dialog and the pointer stays after it is taken off, so a later
    // talk does not ask again.
    if (_installPact || UserData.level != 1 || UserData.curExp != 0 || UserData.curWaveId != 1) return;
    _installPact = make<CheckBox>();
    _installPact->text("Tôi đồng ý với điều khoản sử dụng");
    _installPact->selected(true);
    _installPact->moveTo({235, 95});
    _box->addChild(_installPact);
}

void GuideDialog::clicked(const Event& click) {
    if (_installPact && (click.target == _installPact.get() || !_installPact->selected())) return;
    // A click during typing finishes the line; the next one moves on.
    if (_typewriter.typing()) return _typewriter.finish();
    if (!_said) return;
    if (_installPact) _installPact->removeFromParent();
    if (++_index < _talks.size()) return say(false);
    // Taken out first because close() empties _end, and called last so that it may open another
    // talk.
    const Call end = std::exchange(_end, {});
    close();
    if (end) end();
}

// Ending _talking drops the slide, whose end would otherwise start typing in a closed dialog.
void GuideDialog::close() {
    _typewriter.stop();
    _talking.end();
    removeChild(_box);
    removeFromParent();
    _end = {};
}
