#pragma once
#include "net/message/task.h"
#include "net/message/vip.h"
#include "ui/kit/panel.h"
#include "ui/kit/shows.h"
#include "vo/taskVo.h"

class Bar;
class PrizeIcons;
class VipPath;

struct VipTaskLook {
    int firstLevel;                // on the path
    std::vector<Point> path;       // the middles of its levels
    std::string_view style, hero;  // of their pictures; the picture of the hero whom the tasks bring
    int knownTasks;                // so many of VIP_TASKS
    int leastShownLevel;           // whose daily gift greets the player
    int heroSkill, pvpSkill;
    double iconSide;
    bool smallGoldOnOgp;
};

// What the two windows of the VIP tasks share: the way to the next level, the daily gift at the left, the task at the
// right and the path between them. They are opened with the state of today's gift.
class VipTaskWindow : public BasePanel, public Shows<int> {
public:
    ~VipTaskWindow() override;
    void show(int dayGiftState) override;
    void askAnew() override;
    void takeState(const GC_Vip_InfoMessage& vip) { show(vip.dayGiftState); }
    void takeTasks(const GC_Get_Task_Main_ListMessage&);
    void getVipDaySuccess(const GC_Vip_Get_DayGiftMessage&);

protected:
    VipTaskWindow(PanelFlags, VipTaskLook);
    void addContent();
    void forgetAll();

    virtual void checkVipLevel() {}
    virtual bool isChainOver() const { return true; }  // when the server lists no VIP task
    virtual bool winsHero(int /*task*/) const { return false; }

    int _dayGiftState = 0;

private:
    void addProgress();
    void showProgress();
    void showVipTen();
    void chooseLevel(int);
    void updateVipDayGift(int level);
    void updateVipTask(const TaskVo&);
    void showNoTask();
    int placeOf(int taskId) const;  // in the chain; -1: none

    const VipTaskLook _look;
    int _vipId = 0;
    std::optional<TaskVo> _curTaskVo;
    Ref<Bar> _bar;
    Ref<VipPath> _path;
    Ref<PrizeIcons> _dayGift, _taskPrizes;
    Ref<Image> _hero, _gold;
    Ref<GameTextField> _level, _cost, _costText, _dayText, _taskText;
    Ref<Button> _dayButton, _taskButton, _vipTen;
    Ref<Clip> _vipTenShine;
};
