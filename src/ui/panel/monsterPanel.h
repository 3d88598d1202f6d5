#pragma once
#include "ui/kit/view.h"
#include "vo/monsterVo.h"

// The strip about the monster that the player has clicked. It follows its blood, and closes when it is gone or the
// player clicks elsewhere.
class MonsterPanel final : public View {
public:
    MonsterPanel();
    void update(double blood, const MonsterVoRef&);
    void open();
    void close();
    void remove(uint32_t monsterId);  // closes it if it shows that one

private:
    void showBlood(double);
    bool shows(uint32_t monsterId) const { return _isOpen && _monster->id == monsterId; }
    MonsterVoRef _monster;
    Ref<GameTextField> _name, _blood, _type, _hit, _des;
    Ref<Image> _desBox;
    bool _isOpen = false;
    Life _life, _opened;
};
