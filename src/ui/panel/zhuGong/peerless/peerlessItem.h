/*
 * Declares the cell that shows a peerless piece, with its skill if the caller passes one; the
 * table rows stay readable through its two pointers.
 */
#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/peerless.h"
#include "ui/kit/view.h"

// The cell of one peerless piece of the lord.
class PeerlessItem final : public View {
public:
    PeerlessItem();

    void bgKeys(std::string_view background, std::string_view selection = {});
    void update(int codeId, double scale, const PeerLessSkillTemplateData* skill = nullptr);
    void active(bool on) { _bg->show(on ? "peerless_active" : "peerless_unActive"); }
    void select(bool on) { _frame->visible = on; }
    void clear();

    // Null when the last update() found no such piece; clear() leaves it as it is.
    const PeerlessEquipTemplateData* peerlessData = nullptr;
    const PeerLessSkillTemplateData* peerlessSkillData = nullptr;  // the caller's, until clear()

private:
    void centrePicture(double scale);

    Ref<Image> _bg, _frame;
    Ref<SWFLoader> _picture;
};
