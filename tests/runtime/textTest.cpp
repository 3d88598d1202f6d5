/*
 * Covers text from reading its HTML through layout and editing to the drawn pixels. The HTML tests
 * look at the plain text and the runs of equal format; the layout tests ask a field for its boxes,
 * counted in shown characters. The input tests send keys, typed text and pointer events through a
 * stage, which passes them to the field in focus. Most sizes include a margin of 2 on each side
 * between the field's edge and its letters.
 */
#include "runtime/text.h"

#include <gtest/gtest.h>

#include "runtime/html.h"
#include "runtime/keys.h"
#include "runtime/machine.h"
#include "runtime/stage.h"
#include "runtime/surface.h"

namespace {

Ref<TextField> field(double width = 400, const TextFormat& format = {}) {
    auto made = make<TextField>();
    made->defaultTextFormat(format);
    made->width(width);
    return made;
}

// Puts a focused input line on a stage and counts its CHANGE events. These tell of what the user
// does: setting, appending or replacing text from code raises none.
class InputTest : public testing::Test {
protected:
    InputTest() {
        line->input = true;
        line->on(event::CHANGE, [this] { ++changes; });
        stage->addChild(line);
        stage->focus(line.get());
    }
    Ref<Stage> stage = make<Stage>(980, 600);
    Ref<TextField> line = field(100);
    int changes = 0;
};

}  // namespace

TEST(Html, readsWhatTextsHold) {
    struct Case {
        const char *html, *text;
    };
    // A tag ends at the first ">" outside quotes, or, if a quote is never closed, at the first one
    // after all. A "<" that begins no tag, an unknown entity and a tag without an end remain as
    // text.
    for (const auto& [html, text] : {
             Case{"a  b", "a  b"},
             Case{"<br>a<br/>b\nc", "\na\nb\nc"},
             Case{"<p>a</p><p align='center'>b</p>", "a\nb"},
             Case{"a<ul><li>b</li><li><p>c</p></li></ul>d", "a\n• b\n• c\nd"},
             Case{"&lt;&#12288;&#x41;&nbsp;&amp;lt;&bad;&", "<\u3000A\u00A0&lt;&bad;&"},
             Case{"</font></b>1 < 2 <3 <b>x", "1 < 2 <3 x"},
             Case{"<font color='#ff0000>a</font>b", "ab"},
             Case{"a <unknown x=\">\">b</unknown> <font", "a b <font"},
         })
        EXPECT_EQ(readHtml(html, {}).text, text) << html;
}

TEST(Html, tagsNestAndCloseInAnyOrder) {
    // The five letters make five runs. The inner font changes just the colour, read as far as its
    // digits go, and inherits size 20; both fonts end before d, which stays bold because its own
    // tag is still open.
    const auto read = readHtml("<font color='0xFF8000' size=\"20\">a<b>b<font color='#12zz'>c</font></font>d</b>e",
                               {.size = 12, .color = 1});
    ASSERT_EQ(read.runs.size(), 5u);
    const auto look = [&](size_t run) {
        return std::tuple(*read.runs[run].format.color, *read.runs[run].format.size,
                          read.runs[run].format.bold.value_or(false));
    };
    EXPECT_EQ(look(0), std::tuple(0xFF8000u, 20., false));
    EXPECT_EQ(look(1), std::tuple(0xFF8000u, 20., true));
    EXPECT_EQ(look(2), std::tuple(0x12u, 20., true));
    EXPECT_EQ(look(3), std::tuple(1u, 12., true));
    EXPECT_EQ(look(4), std::tuple(1u, 12., false));
}

TEST(Html, escapedTextComesBack) {
    const std::string name = "<a href='event:x'>&\"Lữ Bố\"";
    EXPECT_EQ(readHtml(escapeHtml(name), {}).text, name);
}

TEST(Text, measuresLinesAndKeepsTheWidthOfItsFace) {
    auto text = field(400, {.size = 12, .leading = 4});
    text->text("Công kích\nPhòng thủ");
    EXPECT_EQ(text->numLines(), 2);
    // The leading stands between lines and not after the last: 14 + 4 + 14 = 32.
    EXPECT_EQ(text->textHeight(), 14 + 4 + 14);
    EXPECT_EQ(text->lineBox(1).y, 2 + 14 + 4);
    text->text("Công kích 关羽");
    EXPECT_EQ(text->textHeight(), 14) << "Chinese letters move no line";
    // Tahoma makes this about 240 wide, and panels leave room for that.
    text->text("The quick brown fox jumps over the lazy dog");
    EXPECT_NEAR(text->textWidth(), 240, 12);
}

TEST(Text, wrapsAlignsAndFindsItsCharacters) {
    auto text = field(104, {.size = 12, .align = "right"});
    text->wordWrap(true);
    text->htmlText("Đào Viên kết nghĩa, <b>Lưu Bị</b> và Trương Phi");
    EXPECT_GT(text->numLines(), 2);
    // The right edge is the width less the margin: 104 - 2 = 102.
    for (int i = 0; i < text->numLines(); ++i) EXPECT_NEAR(text->lineBox(i).right(), 102, .01);
    // Character 22 is the last letter of "Lưu": tags count for nothing, and a letter of several
    // bytes counts once.
    const Box letter = text->characterBox(22);  // in the second or third line
    EXPECT_GT(letter.y, 2);
    EXPECT_EQ(text->characterAt(letter.centre()), 22);
    EXPECT_EQ(text->characterAt({1, 500}), -1);
}

TEST(Text, noNameBeginsALineOrTurnsTheFiguresBehindIt) {
    auto text = field();
    // U+2028 and U+2029 would break the line, and U+202E would show 81 as 18. They lose their
    // effect but keep their places in the count, so 8 is character 5 and 1 is character 6.
    text->text("An\u2028\u2029\u202E81\u2067 7 5");
    EXPECT_EQ(text->numLines(), 1);
    EXPECT_LT(text->characterBox(5).x, text->characterBox(6).x);
    EXPECT_LT(text->characterBox(9).x, text->characterBox(11).x);
}

TEST(Text, growsWithItsTextAndStaysWhereItIsHeld) {
    auto text = field(200);
    text->x = 100;
    text->autoSize(AutoSize::Center);
    text->text("Thắng");
    EXPECT_NEAR(text->width(), text->textWidth() + 4, .01);
    // The field began at 100 with a width of 200, so its centre is 200 and must remain there.
    EXPECT_NEAR(text->x + text->width() / 2, 200, .01);
    EXPECT_EQ(text->height(), text->textHeight() + 4);
}

TEST(Text, sendsLinkEventsAndLeavesRoomForPictures) {
    auto stage = make<Stage>(980, 600);
    auto text = field();
    stage->addChild(text);
    std::string heard;
    text->on(event::LINK, [&](Event& event) { heard += event.text; });
    text->htmlText("xem <a href='event:hero|5'>tướng</a> <img src='face3' width='20' height='18'/>!");
    // The field stands at the stage's origin, so its own coordinates serve as the stage's.
    const auto click = [&](Point at) {
        stage->pointerDown(at);
        stage->pointerUp(at);
    };
    click(text->characterBox(0).centre());
    EXPECT_EQ(heard, "");
    click(text->characterBox(5).centre());
    EXPECT_EQ(heard, "hero|5");
    const auto gaps = text->gaps();
    ASSERT_EQ(gaps.size(), 1u);
    EXPECT_EQ(gaps[0].source, "face3");
    EXPECT_EQ(gaps[0].box.width, 20);
    // The picture takes up one character, number 10, and the "!" behind it starts where the gap
    // ends.
    EXPECT_NEAR(text->characterBox(11).x - gaps[0].box.right(), 0, .01);

    // The file address raises no event. The web address is passed on whole with its entity
    // decoded, whereas an "event:" link gives just what follows the colon.
    text->htmlText("<a href='file:///a'>a</a><a href='https://example.org/?a&amp;b'>b</a>");
    for (const int letter : {0, 1}) click(text->characterBox(letter).centre());
    EXPECT_EQ(heard, "hero|5https://example.org/?a&b");
}

TEST(Text, keepsItsFormatForLaterTexts) {
    auto text = field();
    text->text("còn 10 giây");
    // The default holds for texts set from now on; the one already there keeps its look until it
    // is set again or given a format of its own.
    text->defaultTextFormat({.size = 30});
    EXPECT_LT(text->textHeight(), 20);
    text->text("còn 10 giây");
    EXPECT_GT(text->textHeight(), 30);
    text->setTextFormat({.size = 10}, 0, 11);
    EXPECT_LT(text->textHeight(), 20);
}

TEST_F(InputTest, takesWhatItsRulesAllow) {
    line->restrict = "0-9a-zà-ỹ^q";
    line->maxChars = 5;
    // The capital, the hyphen and the line break are not in the allowed ranges, and ^ takes q out
    // again. What remains is 1ế23456, cut at five characters. However many come at once, they make
    // one change.
    stage->typed("A1q-ế\n23456");
    EXPECT_EQ(line->text(), "1ế234");
    EXPECT_EQ(changes, 1);
    stage->typed("9");
    EXPECT_EQ(changes, 1) << "nothing was taken";
    line->appendText("[f 12]");
    EXPECT_EQ(line->text(), "1ế234[f 12]") << "the limit is for typing";
    EXPECT_EQ(line->caret(), 11);
    EXPECT_EQ(changes, 1);
}

TEST_F(InputTest, editsAtTheCaret) {
    stage->typed("Lưu Bị Quan Vũ");
    // The first flag is Ctrl and the second Shift. This goes back one word to before "Vũ", so the
    // Backspace joins it to "Quan".
    stage->keyDown(key::Left, true);
    stage->keyDown(key::Backspace);
    stage->keyDown(key::Home);
    stage->keyDown(key::Delete);
    EXPECT_EQ(line->text(), "ưu Bị QuanVũ");
    // This selects "ưu" without the blank behind it, which is why the blank survives the typing.
    stage->keyDown(key::Right, true, true);
    stage->typed("Lý");
    EXPECT_EQ(line->text(), "Lý Bị QuanVũ");
    EXPECT_EQ(line->caret(), 2);
    stage->keyDown('A', true);
    stage->keyDown(key::Backspace);
    EXPECT_EQ(line->text(), "");
    stage->typed("x");
    EXPECT_EQ(line->text(), "x");
}

TEST_F(InputTest, theCaretGoesFromLineToLineWhateverStandsBetweenThem) {
    // Up and Down have to cross the 4 units of leading, where no line lies. From 8, the start of
    // the third line, Up leads to 4, Down back to 8 and End to 10.
    line->defaultTextFormat({.leading = 4});
    line->multiline(true);
    line->text("một\nhai\nba");
    line->caret(8);
    stage->keyDown(key::Up);
    EXPECT_EQ(line->caret(), 4);
    stage->keyDown(key::Down);
    stage->keyDown(key::End);
    EXPECT_EQ(line->caret(), 10);
}

TEST_F(InputTest, whatIsPastedAsAWholeLineBringsNoBlanksAroundIt) {
    struct Copying : Machine {
        std::string clipboard() const override { return " a b\n "; }
    } machine;
    useMachine(&machine);
    line->text("Email");
    stage->keyDown('A', true);
    stage->keyDown('V', true);
    // Everything was selected, so the paste makes up the whole line and loses its outer blanks.
    EXPECT_EQ(line->text(), "a b");
    stage->keyDown('V', true);
    // Inside other text the blanks stay, as they may part words, and only the line break goes.
    EXPECT_EQ(line->text(), "a b a b ");
    useMachine(nullptr);
}

TEST_F(InputTest, tonesThatAreTypedAsSignsOfTheirOwnJoinTheirLetters) {
    line->maxChars = 4;
    // A tone joins the letter before the caret and uses up no place, so the last one still fits
    // when four letters are there, while the x does not.
    for (const char* typed : {"e", "\u0302", "\u0303", "n", "a\u0323o", "\u0301", "x"}) stage->typed(typed);
    EXPECT_EQ(line->text(), "ễnạó");
    line->select(3, 4);
    // The selected "ó" is removed first, then the sign joins the "ạ" before it.
    stage->typed("\u0306");
    EXPECT_EQ(line->text(), "ễnặ");
}

TEST_F(InputTest, takesNothingWhileItIsHidden) {
    const auto page = make<Container>();
    stage->addChild(page);
    page->addChild(line);
    stage->focus(line.get());
    stage->typed("2");
    // The line itself stays visible and in focus; it is the folder around it, its parent, that
    // hides it.
    page->visible = false;
    stage->typed("5");
    stage->keyDown(key::Backspace);
    EXPECT_EQ(line->text(), "2");
}

TEST_F(InputTest, losesTheFocusWithTheDisplay) {
    bool out = false;
    line->on(event::FOCUS_OUT, [&] { out = true; });
    stage->removeChild(line);
    stage->typed("x");
    EXPECT_TRUE(out);
    EXPECT_EQ(line->text(), "");
}

TEST_F(InputTest, thePointerSetsTheCaretAndSelects) {
    line->text("một hai ba");
    // One unit inside the left edge falls into the letter's left half, which sets the caret before
    // that letter.
    const auto at = [&](int index) { return Point{line->characterBox(index).x + 1, 10}; };
    const Point from = at(4), to = at(7);
    stage->pointerDown(from);
    EXPECT_EQ(line->caret(), 4);
    stage->pointerMove(to);
    stage->pointerUp(to);
    EXPECT_EQ(line->selection(), std::pair(4, 7));
    line->replaceSelected("2");
    EXPECT_EQ(line->text(), "một 2 ba");
    EXPECT_EQ(changes, 0);
}

TEST_F(InputTest, aDoubleClickSelectsOneWordAlsoAtItsEnds) {
    line->text("một hai ba");
    // A click here sets the caret behind the word, at 7, where the blank begins; still the word
    // must be chosen.
    const Point lastLetter{line->characterBox(6).right() - 1, 10};
    for (int half = 0; half < 2; ++half) {
        stage->pointerDown(lastLetter);
        stage->pointerUp(lastLetter);
    }
    EXPECT_EQ(line->selection(), std::pair(4, 7));
}

TEST_F(InputTest, aLongLineFollowsTheCaretAndAPasswordShowsStars) {
    stage->typed("một câu dài hơn nhiều so với khung nhập");
    // Character 38 is the last one, and its right edge may reach 100 - 2 = 98.
    EXPECT_LE(line->characterBox(38).right(), 98.01);
    stage->keyDown(key::Home);
    EXPECT_EQ(line->characterBox(0).x, 2);
    line->password(true);
    // Two different letters of equal width show that stars stand in their place, while text()
    // keeps what was typed.
    EXPECT_EQ(line->characterBox(0).width, line->characterBox(1).width);
    EXPECT_TRUE(line->text().starts_with("một"));
}

TEST(Text, isDrawnWithItsOutline) {
    auto text = field(100, {.size = 24, .color = 0xFFFFFF});
    text->text("Quan Vũ");
    text->effect("outline", Effect::glow(0xFF0000, 1, 2, 2, 4));
    Surface surface(120, 40);
    text->render(surface.canvas());
    const Pixels drawn = surface.pixels();
    // Counting fully opaque pixels of both colours shows that the letters lie over their outline
    // and neither hides the other.
    EXPECT_GT(std::count(drawn.argb.begin(), drawn.argb.end(), 0xFFFFFFFF), 50);
    EXPECT_GT(std::count(drawn.argb.begin(), drawn.argb.end(), 0xFFFF0000), 50);
}

TEST(Text, aLongAnnouncementIsDrawnToItsEndOnAFineScreen) {
    auto line = field(400, {.size = 20, .color = 0xFFFFFF});
    line->autoSize(AutoSize::Left);
    line->text(std::string(300, 'n'));
    // A stage 600 high that fills 2160 pixels has 2160 / 600 = 3.6 of them to a unit.
    constexpr double DETAIL = 3.6;  // 3840 x 2160
    const Ref<Picture> end = snapshot(*line, {line->width() - 40, 0, 40, line->height()}, DETAIL);
    EXPECT_TRUE(std::ranges::count(end->pixels().argb, 0xFFFFFFFF));
}

TEST_F(InputTest, whatAnInputMethodComposesIsShownButNotYetText) {
    line->composing("Vie");
    EXPECT_GT(line->textWidth(), 0);
    EXPECT_EQ(line->text(), "");
    stage->typed("Việt");
    const auto plain = field(100);
    plain->text("Việt");
    // Equal widths show that the typed word has replaced the composed letters instead of following
    // them.
    EXPECT_EQ(line->textWidth(), plain->textWidth());
    EXPECT_EQ(changes, 1);
    line->composing(" Nam");
    // Finishing turns what is being composed into text and gives it back; a second call finds
    // nothing left.
    EXPECT_EQ(line->finishComposing(), " Nam");
    EXPECT_EQ(line->finishComposing(), "");
    EXPECT_EQ(line->text(), "Việt Nam");
}
