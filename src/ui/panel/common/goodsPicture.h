#pragma once
#include "com/zolt/resource/resourcePath.h"
#include "com/zolt/views/component/controls/swfLoader.h"
#include "ui/kit/view.h"

// The picture of an article in an event's shop, which tells what it is while the pointer is over it.
class GoodsPicture final : public SWFLoader {
public:
    GoodsPicture() { scale(0.8); }
    void show(const auto& article) {  // whatever has a name, a description and a picture
        load(ResourcePath.getPropUrl(article.imgKey));
        View::tooltip(*this, substitute(getString("mall_propTip"), {"#f0bd48", article.name, "#f0bd48", article.des}),
                      170);
    }
    void showNothing() {
        clear();
        View::tooltip(*this, "");
    }
};
