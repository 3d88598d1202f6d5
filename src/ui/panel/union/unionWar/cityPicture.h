#pragma once
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"
#include "util/resourceUtil.h"

inline bool isArmyCity(int cityId) { return cityId == 24 || cityId == 25; }  // the two that the whole server fights for

// The picture of a city of either guild war, at a fixed size.
class CityPicture final : public SWFLoader {
public:
    explicit CityPicture(Extent size) { resize(size.width, size.height); }
    void show(int image) { load(ResourceUtil::getUnionWarCityUrl(image)); }
};
