#pragma once
#include "ui/panel/alert.h"

// Asks, then acts. The question on paper: confirmThen<AlertNew>(...).
template <class Dialog = Alert>
void confirmThen(std::string_view html, Call action) {
    Dialog::show(html, {.ok = std::move(action)});
}

// The same, unless the player does not want to be asked again: then it acts at once.
void askOnce(ConfirmFlag&, std::string_view html, Call action);
void askOnce(SearchFlag&, std::string_view html, Call action);
