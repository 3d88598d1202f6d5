#pragma once
#include "net/wire/frame.h"
#include "ui/panel/alert.h"

class DisplayObject;

// What the player agrees to: a request, which goes out as it was when he was asked, or a call.
struct Deed : Call {
    template <std::convertible_to<Request> Order>
    Deed(const Order& order) : Call(sending(order)) {}
    template <std::invocable Act>
    Deed(Act act) : Call(std::move(act)) {}

private:
    static Call sending(Request);
};

// Asks, then acts. First comes what the question speaks of: it closes by itself when that is over, and an OK that comes
// too late does nothing.
//     confirmThen(shown, "Xóa thư này?", CG_Mail_DelMessage{_id});
//     confirmThen({shown, _price}, substitute("Dùng {0} Vàng?", {*_price}), [this] { buy(); });  // Quoted<int> _price
// The question on paper: confirmThen<AlertNew>(...).
template <class Dialog = Alert>
void confirmThen(Lives about, std::string_view html, Deed deed) {
    Dialog::show(std::move(about), html, {.ok = std::move(deed)});
}

// The same, unless the player does not want to be asked again: then it acts at once.
void askOnce(Lives about, ConfirmFlag&, std::string_view html, Deed);
void askOnce(Lives about, SearchFlag&, std::string_view html, Deed);

Life& lifeAround(const DisplayObject&);  // of the window or the scene in which it stands, for cells and other parts
