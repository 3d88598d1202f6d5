#pragma once
#include "manager/link/fights.h"
#include "ui/scene/soldierBattle/battleNotificationsNames.h"
#include "ui/scene/soldierBattle/soldierBattleScene.h"

LinkManager::FightOutcome outcomeOf(const SoldierBattleRecord&);

// Keeps the record that is being played.
class BattleDataProxy final : public BattleFacade::Member {
public:
    static constexpr std::string_view NAME = "Battle9GirdDataProxy";
    void iniBattleData(SoldierBattleRecord);

    std::optional<SoldierBattleRecord> battleData;
};

// Drives the playback.
class BattleMediator final : public BattleFacade::Member {
public:
    static constexpr std::string_view NAME = "application.view.BattleMediator";
    explicit BattleMediator(SoldierBattleScene& scene) : _scene(scene) {}
    void handleNotification(std::string_view name, const std::any& body) override;

private:
    SoldierBattleScene& _scene;
};

// Shows the round, and the result once for each playback, however often its end is reported.
class BattlePlayWindowMediator final : public BattleFacade::Member {
public:
    static constexpr std::string_view NAME = "BattlePlayWindowMediator";
    explicit BattlePlayWindowMediator(SoldierBattleScene&);
    void handleNotification(std::string_view name, const std::any& body) override;
    void sendEnd() const { _scene.facade.sendNotification(BattleNotificationsNames::BATTLE_ANIMATION_END); }

private:
    void showResult();
    SoldierBattleScene& _scene;
    bool _hasShownResult = false;
};
