#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "data/shop.h"
#include "ui/kit/countField.h"

// An article of a shop: its picture, name and price, and a badge when it is cheap or hot. Each kind of cell adds the
// way in which it is bought.
class StoreItem : public View {
public:
    StoreItem();
    virtual void update(const ShopTemplateData&);
    virtual void clear();

protected:
    void buyHandler();
    double middle(double width) const { return (_bg->width() - width) / 2; }

    ShopTemplateData _data;  // id 0: none
    Ref<Image> _bg, _badge;
    Ref<GameTextField> _price;

private:
    const Ref<SWFLoader> _picture;
    Ref<GameTextField> _name;
};

// The kind that the platform's players buy with.
Ref<StoreItem> createStoreItem(int platform);
