#include "ui/kit/ask.h"

#include "ui/panel/search/searchAlertPanel.h"

void askOnce(ConfirmFlag& flag, std::string_view html, Call action) {
    flag.value ? action() : ConfirmPanelNew::show(flag, html, {.ok = std::move(action)});
}
void askOnce(SearchFlag& flag, std::string_view html, Call action) {
    flag.value ? action() : SearchAlertPanel::show(flag, html, std::move(action));
}
