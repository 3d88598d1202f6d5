#pragma once
#include "com/zolt/resource/resourcePath.h"

// The paths that only this game knows, beside those of ResourcePath.
namespace ResourceUtil {

std::string getSoundPath(std::string_view name, std::string_view ext = ".mp3");  // always on the content server
std::string getNewGuideHeroUrl(std::string_view key, std::string_view ext = ".png");
std::string getImageByCommon(std::string_view key, std::string_view ext = ".png");
std::string getZhuGongImageName(std::string_view key, std::string_view ext = ".png");
std::string getZhuGongLittleImageName(std::string_view key, std::string_view ext = ".png");
std::string getDabiaoImage(std::string_view key);
std::string getZhuGongSkillImageUrl(std::string_view key);
std::string getUnionWarCityUrl(int city);
std::string getUnionWarCity1Url(int city);
std::string getSoldierUrl(std::string_view key);
std::string getSoldierSkillUrl(std::string_view key, std::string_view ext = ".jpg");

void addFilterResources();  // what never changes on the content server is asked for without a version

}  // namespace ResourceUtil
