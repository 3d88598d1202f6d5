/*
 * Shows a pop-up with one card for each bond the server lists, with buttons to raise its level or
 * put it back to 0. A press changes nothing on the cards by itself; it only leads to a request.
 * The reply to that request makes the panel ask for the whole list again, and the list redraws the
 * cards.
 */
#include "modules/pvpSoul/soulTexts.h"
#include "net/message/pvpSoul.h"
#include "ui/kit/actionCard.h"
#include "ui/kit/ask.h"
#include "ui/kit/window.h"

namespace {

using Change = CG_PvpSoul_ZhuanShuOptMessage;

// How closely each soul is bound to the hero who wears it.
class PvpSoulZhuanShuPanel final : public BasePanel {
public:
    PvpSoulZhuanShuPanel()
        : BasePanel({.panelId = 741,
                     .isMask = true,
                     .isPopType = true,
                     .size = {720, 400},
                     .title = "PvpSoul_zhuanShuTitle",
                     .close = SoulPanels::CLOSE}) {}

    void update(const GC_PvpSoul_ZhuanShuMessage& bonds) {
        std::vector<CardFace> faces;
        for (const auto& bond : bonds.list) {
            const auto raise = [hero = bond.heroId] { send(Change{{hero, Change::RAISE}}); };
            const auto loosen = [this, hero = bond.heroId] {
                // Loosening throws the level away, so it asks first, while raising goes out at
                // once.
                confirmThen(shown, "Cấp chuyên thuộc trở về 0. Xác nhận?", Change{{hero, Change::LOOSEN}});
            };
            // A bond at level 0 has nothing to loosen, hence the condition on the second button.
            faces.push_back({soulPicture(bond.soulCode),
                             soulName(bond.soulCode),
                             substitute("{0}<br>Chuyên thuộc cấp {1}", {wearerName(bond.heroId), bond.level}),
                             {{"Nâng cấp", raise}, {"Giải trừ", loosen, bond.level > 0}}});
        }
        _bonds->show(faces, Refill::samePage);
        _hint->myHtmlText(faces.empty() ? "Chưa tướng nào đeo chiến hồn."
                                        : "Chiến hồn càng gắn bó với chủ càng mạnh. " + stepPrice(Change::type));
    }
    // The new level is not taken from this reply: it comes with the list asked for here, through
    // update.
    void changed(const GC_PvpSoul_ZhuanShuOptMessage&) { send(CG_PvpSoul_ZhuanShuMessage{}); }

private:
    void initChildUI() override {
        _hint = text({.at = {30, 48}, .width = 660, .color = Ink::faint, .size = 13});
        _bonds = put(ActionCard::list(2, 3), {27, 76});
    }
    Ref<GameTextField> _hint;
    Ref<ActionCard::List> _bonds;
};
const PanelEntry<PvpSoulZhuanShuPanel> entry{"pvpSoulZhuanShuPanel"};
const ReplyTo<&PvpSoulZhuanShuPanel::update> onBonds;
const ReplyTo<&PvpSoulZhuanShuPanel::changed> onChange;

}  // namespace
