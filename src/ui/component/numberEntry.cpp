#include "ui/component/numberEntry.h"

#include "base/number.h"
#include "runtime/stage.h"

void enterNumber(GameTextField& field, std::function<void()> corrected) {
    const auto selectAll = [&field] { field.select(0, int(field.text().size())); };
    field.restrict = "0-9";
    field.onClick(selectAll);
    field.on(event::CHANGE, [&field, selectAll, corrected = std::move(corrected)] {
        const int typed = toInt(field.text());
        corrected();
        // Who erases the 1, or begins with a 0, gets the 1 back. The 5 that he types next replaces it.
        if (toInt(field.text()) > typed) selectAll();
    });
}

bool isTyping(const GameTextField& field) {
    const Stage* const stage = field.stage();
    return stage && stage->focus() == &field;
}
