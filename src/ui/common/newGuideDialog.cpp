/*
 * Lays out a portrait, a name and a text field on a panel and fills them for whoever speaks.
 * htmlText() sets a whole coloured text, update() a plain part of one. getText() sets the html and
 * reads the field's letters back, so a caller can then type those out through update().
 */
#include "ui/common/newGuideDialog.h"

#include "base/lang.h"
#include "com/zolt/resource/resourcePath.h"
#include "data/hero.h"
#include "globals/platformParam.h"
#include "ui/common/continueSign.h"
#include "ui/common/paperText.h"
#include "util/constUtil.h"
#include "util/textStyle.h"

namespace {
constexpr uint32_t BROWN = 0x52270c;
bool onMobile() { return PlatformParam.device == PlatformParam.D_MOBI; }  // the text has no outline there
}  // namespace

NewGuideDialog::NewGuideDialog(bool withSign)
    : _portrait(make<SWFLoader>()), _sign(withSign ? Ref<DisplayObject>(make<ContinueSign>()) : nullptr) {
    picture("panel_newGuide");
    put(_portrait, {5, 5});
    _name = text({.at = {155, 30}, .color = BROWN, .size = 14, .bold = true});
    _name->removeEffects();

    _text = put(make<GameTextField>(false, true, 2, 2, BROWN, 10), {155, 50});
    _text->defaultTextFormat(TextStyle::getTextFormat(onMobile() ? 0 : 0xffffff, 11, false, "left", 4, 1));
    _text->width(320);
    if (_sign) _sign->moveTo({452, 80});
}

// The lookup is skipped for 0, so that and an unknown code both end in the adviser's portrait
// "24". A name above grade 1 takes its grade's colour, darkened for the paper; the others stay
// brown.
void NewGuideDialog::updateHero(int heroCode) {
    const auto* hero = heroCode ? heroData().find(heroCode) : nullptr;
    _portrait->load(ResourcePath.getHeroUrl(hero ? hero->imgKey : "24"));
    if (!hero)
        _name->text(getString("dialog_npc"));
    else if (hero->grade > 1)
        _name->htmlText(onPaper(coloured(hero->grade, hero->name)) + "：");
    else
        _name->text(hero->name + "：");
}

void NewGuideDialog::htmlText(std::string_view html) {
    _text->myHtmlText(onMobile() ? onPaper(html) : std::string(html));
}
void NewGuideDialog::update(std::string_view text) {
    // An empty text changes nothing: the words already there stay.
    if (text.empty()) return;
    _text->wordWrap(true);
    _text->mytext(text);
}
std::string NewGuideDialog::getText(std::string_view html) {
    htmlText(html);
    return _text->text();
}

void NewGuideDialog::showSign(bool on) { setChild(_sign, on); }
