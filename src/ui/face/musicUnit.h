#pragma once
#include "net/message/loginGift.h"
#include "ui/kit/view.h"

// The row beneath the name of the map: music, sounds and battle effects on or off, and the way to the mail. Nothing
// keeps the switches between runs.
class MusicUnit final : public View {
public:
    MusicUnit();
    void updataMailPoint(const GC_Mail_InfoMessage&);

private:
    enum : uint32_t { SOUNDS = 1, MUSIC, EFFECTS, MAIL };
    void add(uint32_t id, int slot, std::string_view background, std::string_view tip,
             std::function<void(bool on)> turn);
    Ref<Clip> _mailPoint;
};
