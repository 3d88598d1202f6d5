/*
 * Tests the helpers that fill, trim, cut and format text, and those that fit text into a field.
 * The first tests compare plain strings; the later ones put text into real fields and check its
 * width, height and outline. Two things reach beyond a single call and are put back by the tests
 * that change them: the language pack and the time zone of the process.
 */
#include <gtest/gtest.h>

#include <cstdlib>
#include <ctime>

#include "base/lang.h"
#include "com/zolt/utils/objectUtils.h"
#include "com/zolt/views/component/gameTextField.h"
#include "runtime/html.h"
#include "ui/kit/texts.h"
#include "ui/kit/view.h"
#include "util/stringUtil.h"
#include "util/textStyle.h"
#include "util/utils.h"

TEST(StringUtil, substituteFillsInOrder) {
    // The text is filled in one pass: a value that itself holds "{1}" is not filled again, and a
    // placeholder without a value stays as it is.
    EXPECT_EQ(substitute("{0} {1} {0} {2}", {"a", 2.5}), "a 2.5 a {2}");
    EXPECT_EQ(substitute("{0}", {"{1}", "b"}), "b");
    EXPECT_EQ(substitute("{0}{1}", std::vector<Value>{Long(0, 7), -1}), "7-1");
}

TEST(StringUtil, trims) {
    EXPECT_EQ(StringUtil::trim("\t a b \n"), "a b");
    EXPECT_EQ(StringUtil::trim("  "), "");
    // The wide space U+3000 is not trimmed, unlike blanks, tabs and line ends.
    EXPECT_EQ(StringUtil::trim("\u3000a"), "\u3000a");
    EXPECT_EQ(StringUtil::trimArrayElements(" a , b,c ", ","), "a,b,c");
}

TEST(StringUtil, restrictsByRule) {
    struct Case {
        const char *rule, *kept;
    };
    // A leading ^ keeps all but the range, a later ^ takes characters out again, and a hyphen that
    // is escaped or comes first stands for itself. An empty rule keeps nothing, while no rule at
    // all, as below, keeps everything.
    for (const auto& [rule, kept] :
         {Case{"a-z", "bc"}, Case{"^a-z", "A1-"}, Case{"\\-", "-"}, Case{"", ""}, Case{"a-z^b", "c"}, Case{"-1", "1-"}})
        EXPECT_EQ(StringUtil::restrict("Ab1-c", rule), kept) << rule;
    EXPECT_EQ(StringUtil::restrict("Ab1-c", {}), "Ab1-c");
}

TEST(StringUtil, cutsNames) {
    // Characters are counted, not bytes, and a text just at the limit gets no dot. getRuleName()
    // works otherwise: at 12 characters it adds dots without cutting, at 11 it does nothing.
    EXPECT_EQ(StringUtil::getChar("abcdef", 4), "abcd.");
    EXPECT_EQ(StringUtil::getChar("ab关羽张", 3), "ab关.");
    EXPECT_EQ(StringUtil::getChar("abcd", 4), "abcd");
    EXPECT_EQ(StringUtil::getRuleName("Triệu Tử Lon"), "Triệu Tử Lon..");
    EXPECT_EQ(StringUtil::getRuleName("Triệu Tử Lo"), "Triệu Tử Lo");
    // Only the first blank, the first < and the first > are taken out.
    EXPECT_EQ(StringUtil::dealName("a b c<<>"), "ab c<");
    EXPECT_TRUE(StringUtil::check("ê"));
    EXPECT_TRUE(StringUtil::check("a b"));
    EXPECT_FALSE(StringUtil::check("abc"));
}

TEST(StringUtil, writesNumbersAndPeriods) {
    LangManager.langPackage = {{"yi", " ức"}, {"wan", " vạn"}};
    // Large numbers are cut and not rounded: 2.5 units of a hundred million give 2, and 5.6 units
    // of ten thousand give 5.
    EXPECT_EQ(StringUtil::getFormatNum(250'000'000), "2 ức");
    EXPECT_EQ(StringUtil::getFormatNum(56'789), "5 vạn");
    EXPECT_EQ(StringUtil::getFormatNum(12.5), "12.5");
    LangManager.langPackage.clear();
    // The zeros are put before the finished text, so the sign ends up behind them.
    EXPECT_EQ(StringUtil::formatNumToString(-5, 3), "0-5");
    EXPECT_EQ(StringUtil::formatNumToString(1234, 3), "1234");
    struct Case {
        int seconds;
        const char* text;
    };
    // A begun hour counts as a whole one, so 3601 seconds give 2 hours. From 86400 seconds on the
    // days are split off, and a negative time gives 0.
    for (const auto& [seconds, text] : {Case{90'000, "1 ngày 1 giờ"}, Case{86'400, "1 ngày 0 giờ"},
                                        Case{3'601, "2 giờ"}, Case{1, "1 giờ"}, Case{-3, "0 giờ"}})
        EXPECT_EQ(StringUtil::getTimeHour(seconds), text);
}

TEST(StringUtil, aNameCannotLeaveItsPlace) {
    EXPECT_EQ(readHtml(substitute("{0} > {1}", {escapeHtml("{1}"), "Lan"}), {}).text, "{1} > Lan");
    EXPECT_EQ(StringUtil::setEvent("Lưu Bị", "name|5"), "<a href='event:name|5'><u>Lưu Bị</u></a>");
    auto field = make<TextField>();
    // The quote in the event must not end the attribute, or the rest of it would become visible
    // text or markup.
    field->htmlText(StringUtil::setEvent("x", "'><b>", false));
    EXPECT_EQ(field->text(), "x");
}

TEST(Utils, writesDatesOfThisPlace) {
    // In this notation the sign is reversed: UTC-7 is seven hours ahead of UTC, so second 0 falls
    // on 07:00. The C library takes over a changed TZ for certain only after tzset(), which is why
    // it follows both changes.
    setenv("TZ", "UTC-7", 1);
    tzset();
    EXPECT_EQ(Utils::transDate({}, false, true), "01/01/1970 07:00:00");
    EXPECT_EQ(Utils::transDate(Long::of(int64_t(86'400)), true), "02/01 07:00:00");
    EXPECT_EQ(Utils::transDate1({}), "01/01 ");
    EXPECT_EQ(Utils::transDate1({}, false, true, true), "1970年01/01 07:00:00");
    EXPECT_EQ(Utils::transDate2({}), "07:00");
    EXPECT_EQ(Utils::transNumDate(0, false, true), "1970年01月01日07:00:00");
    EXPECT_NE(Utils::transDate(Long(0x7FFFFFFF, 0), true), "") << "nonsense from outside";
    EXPECT_EQ(periodText({}, Long(0, 1)), "") << "an activity without a period";
    unsetenv("TZ");
    tzset();
}

TEST(Utils, roundsWithoutIdleZeros) {
    EXPECT_EQ(Utils::formatNum(3.14159), "3.1");
    // 2.96 is rounded to 3.0, and the idle zero is then dropped.
    EXPECT_EQ(Utils::formatNum(2.96), "3");
    EXPECT_EQ(Utils::formatNum(12.3456, 2), "12.35");
}

TEST(TextTools, namesAreFittedIntoAField) {
    auto field = make<TextField>();
    field->text("cũ");
    EXPECT_EQ(Utils::getFormatName(field, "Lữ Bố", 80), "Lữ Bố");
    const std::string cut = Utils::getFormatName(field, "Gia Cát Khổng Minh", 60);
    EXPECT_TRUE(cut.starts_with("Gia C") && cut.ends_with("...")) << cut;
    // The field only serves for measuring here, so its former text has to be back afterwards.
    EXPECT_EQ(field->text(), "cũ");

    field->width(80);
    // The brackets belong to the width of 80 and must survive the cut, with the dots placed inside
    // them. The font tag does not count as text.
    ObjectUtils::formatTxtField(field, "<font color='#ff0000'>Gia Cát Khổng Minh</font>", "[", "]");
    EXPECT_LE(field->textWidth(), 80);
    EXPECT_TRUE(field->text().starts_with("[Gia") && field->text().ends_with("...]")) << field->text();
    ObjectUtils::formatTxtField(field, "Lữ Bố", "[", "]");
    EXPECT_EQ(field->text(), "[Lữ Bố]");
}

TEST(TextTools, aNameThatIsTooLongForItsPlaceIsDrawnSmaller) {
    const auto field = View().text({.width = 90, .height = 20});
    field->mytext("Lữ Bố");
    const double usual = field->height();
    field->myHtmlText("<font size='14'>Gia Cát Khổng Minh</font>");
    EXPECT_LE(field->textHeight(), 20);
    // Twenty repeats cannot fit, but the line may not become lower than 9. The short name that
    // follows must bring back the usual size, so the shrinking may not build up from text to text.
    field->mytext(StringUtil::repeat("Gia Cát ", 20));
    EXPECT_GE(field->lineBox(0).height, 9) << "it can be read";
    field->mytext("Lữ Bố");
    EXPECT_EQ(field->height(), usual);
}

TEST(TextTools, outlinesAndFields) {
    auto field = make<zolt::GameTextField>();
    TextStyle::addTextFrame(field, 0x112233, 3, 3, 10);
    // The second call replaces colour and blur, 3 becoming 2, but keeps the strength of 10 from
    // the first. A null field, as below, is allowed and does nothing.
    zolt::TextStyle::addTextFrame(field, 0x445566);
    const Effect* outline = field->effect(TextStyle::OUTLINE);
    ASSERT_TRUE(outline);
    EXPECT_EQ(*outline, Effect::glow(0x445566, 1, 2, 2, 10)) << "the strength stays";
    zolt::TextStyle::addTextFrame(nullptr);

    field->mytext("một\nhai");
    EXPECT_EQ(field->height(), field->textHeight() + 4);
    EXPECT_EQ(field->numLines(), 2);

    // The format is set before the text and has to outlast mytext().
    TextStyle::setTextFormat(*field, {.color = 0xFF0000});
    field->mytext("00:59");
    EXPECT_EQ(field->defaultTextFormat().color, 0xFF0000u);
}
