#pragma once
#include "ui/component/tickBox.h"
#include "ui/guideDialog/dialogTalk.h"
#include "ui/kit/shell.h"
#include "ui/kit/typewriter.h"

// Heroes talk before a battle. A click shows all of the words at once, the next one goes on.
class GuideDialog final : public View {
public:
    static GuideDialog& getInstance() { return shell<GuideDialog>(); }
    GuideDialog();

    void openTalk(const std::vector<int>& ids, Call end = {});  // without a line that is known it ends at once
    void close();                                               // early, and nobody hears of its end

private:
    struct Talk {
        std::string heroImgKey, title, content;
        Point at;
        bool fromLeft;
    };
    void say(bool isFirst);
    void type();
    void clicked(const Event&);
    void askForAgreement();

    const Ref<DialogTalk> _left = make<DialogTalk>(DialogTalk::LEFT), _right = make<DialogTalk>(DialogTalk::RIGHT);
    Ref<DialogTalk> _box;
    Ref<CheckBox> _installPact;
    std::vector<Talk> _talks;
    size_t _index = 0;
    bool _said = false;
    Typewriter _typewriter{75};
    Call _end;
    Life _talking;
};
