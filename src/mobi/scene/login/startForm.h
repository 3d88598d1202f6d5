#pragma once
#include "mobi/scene/login/webReply.h"
#include "mobi/scene/startScreen.h"

class GameTextField;

// What the three forms share: a title bar with the way back, labelled fields one under the other and a line for errors.
class StartForm : public StartScreen {
protected:
    static constexpr double ELEMENT_X = 200, ELEMENT_HEIGHT = 60, ELEMENT_GAP = 10, BOX_GAP = 25;
    static constexpr int FONT_SIZE = 20, FIELD_FONT_SIZE = 17, TITLE_FONT_SIZE = 26;
    static constexpr uint32_t RED = 0xFF3B30;
    // What stands in the fields of a new player. It is sent if he leaves it, and gives way to what he types.
    static constexpr std::string_view ANY_EMAIL = "Nhập email", ANY_PASS = "******";

    StartForm(std::string_view title, Call back);

    struct FieldLook {
        Box at{};
        int maxChars = 50;
        bool password = false;
        uint32_t background = 0x1A1816;
    };
    Ref<GameTextField> field(const FieldLook&, std::string_view firstText);
    Ref<GameTextField> labelledField(std::string_view label, std::string_view firstText, int maxChars,
                                     bool password = false);
    static void selectIfAny(GameTextField&);
    double addLabel(std::string_view label);  // below what stands there; the top of its field
    static double elementWidth();
    double formBottom() const { return _bottom; }

    Ref<Button> submitButton(std::string_view file, double top, Call submit);
    void waiting(bool);                // for an answer: neither button works meanwhile
    void showAnswer(const WebReply&);  // an error's text; its line takes no other kind

    Ref<TextField> _title, _error;

private:
    Ref<Button> _back, _submit;
    Ref<GameTextField> _lastField;  // from which Tab leads to the next
    double _bottom = 75;
};
