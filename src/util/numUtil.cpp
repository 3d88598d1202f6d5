#include "util/numUtil.h"

#include "com/zolt/manager/resourceManager.h"

namespace {

std::string nameOf(char character) {
    switch (character) {
        case '.':
            return "dot";
        case '+':
            return "plus";
        case '/':
            return "slash";
        default:
            return {character};
    }
}

}  // namespace

Ref<Container> NumUtil::getNum(const Value& number, std::string_view style, double pitch) {
    auto all = make<Container>();
    double x = 0;
    for (const char character : number.text) {
        auto digit = make<Bitmap>(ResourceManager::getBitmapData(std::string(style) + "_" + nameOf(character)));
        digit->x = x;
        x += pitch > 0 ? pitch : digit->width();
        all->addChild(digit);
    }
    return all;
}
