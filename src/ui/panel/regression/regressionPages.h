#pragma once
#include "net/message/regression.h"
#include "ui/component/inputTxt.h"
#include "ui/kit/claimRow.h"
#include "ui/kit/pagedCells.h"

// The pages of the welcome for a player who has been away, each 560 by 420.
class RegressionPage : public View {
public:
    virtual void getSuccess(int id) = 0;  // what its claim has named is granted
};

// A page that is a list of gifts.
class RegressionGiftList : public RegressionPage {
public:
    void getSuccess(int id) override;

protected:
    RegressionGiftList(Regression::Page, int rows, std::string_view caption);
    void show(std::vector<ClaimLine>);

private:
    std::vector<ClaimLine> _lines;
    Ref<PagedCells<ClaimRow>> _rows;
};

// The gifts of the return, and the friend who has called him back.
class Content1Mod final : public RegressionGiftList {
public:
    Content1Mod();
    void updata(const GC_Act_Back_OpenPanel_1Message&);
    void sureHander(std::string_view name, Long uid);
    void suerSuccess();
    void clear() { _uid->text(""); }

private:
    void showNamed(bool);
    Ref<View> _form;
    Ref<InputTxt> _uid;
    Ref<GameTextField> _named;
};

class Content2Mod final : public RegressionGiftList {
public:
    Content2Mod();
    void updata(const GC_Act_Back_OpenPanel_2Message&);
};

// What he has missed: all of it back for free or for gold, or one thing for gold.
class Content3Mod final : public RegressionPage {
public:
    Content3Mod();
    void updata(const GC_Act_Back_OpenPanel_3Message&);
    void getSuccess(int id) override;

private:
    using Resource = GC_Act_Back_OpenPanel_3Message::Resource;
    class RegressionModItem final : public View {
    public:
        RegressionModItem();
        void update(const Resource&);

    private:
        Resource _data;
        Ref<PrizeItem> _thing;
        Ref<GameTextField> _price;
        Ref<Button> _retrieve;
    };
    void show(Refill);
    void retrieveAllForGold() const;

    std::vector<Resource> _entries;
    Ref<PagedCells<RegressionModItem>> _cells;
    Ref<Button> _free, _gold;
};

class Content4Mod final : public RegressionGiftList {
public:
    Content4Mod();
    void updata(const GC_Act_Back_OpenPanel_4Message&);
};
