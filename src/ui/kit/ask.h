#pragma once
#include "ui/panel/alert.h"

class DisplayObject;

// Asks, then acts. First comes what the question speaks of: it closes by itself when that is over, and an OK that comes
// too late does nothing.
//     confirmThen(shown, "Xóa thư này?", [id] { remove(id); });
//     confirmThen({shown, _price}, substitute("Dùng {0} Vàng?", {*_price}), [] { buy(); });  // a Quoted<int> _price
// The question on paper: confirmThen<AlertNew>(...).
template <class Dialog = Alert>
void confirmThen(Lives about, std::string_view html, Call action) {
    Dialog::show(std::move(about), html, {.ok = std::move(action)});
}

// The same, unless the player does not want to be asked again: then it acts at once.
void askOnce(Lives about, ConfirmFlag&, std::string_view html, Call action);
void askOnce(Lives about, SearchFlag&, std::string_view html, Call action);

Life& lifeAround(const DisplayObject&);  // of the window or the scene in which it stands, for cells and other parts
