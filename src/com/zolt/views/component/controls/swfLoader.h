#pragma once
#include <functional>
#include <string>

#include "com/zolt/global/resources.h"
#include "runtime/display.h"

// Shows a picture or a package's display tree by its address. A trimmed picture keeps the place and size that it had in
// its untrimmed frame, which is also what the widget's own size means.
class SWFLoader : public Container {
public:
    explicit SWFLoader(std::string_view url = "", int mode = GLOBAL_MODE) { load(url, mode); }

    static constexpr int GLOBAL_MODE = -1;
    void load(std::string_view url, int mode = GLOBAL_MODE);  // "" shows nothing
    void resetContent(const Ref<DisplayObject>&, std::string_view url);
    void notFound(std::string_view url);  // what is pressed gets a plain plate
    void clear();

    const std::string& url() const { return _url; }
    const Ref<DisplayObject>& loaded() const { return _loaded; }
    void smoothing(bool);

    std::function<void(SWFLoader&)> completeCallback;  // before the content is shown; the "complete" event after it
    std::function<void()> errorCallback;
    std::function<void(double loaded, double total)> progressCallback;

    using DisplayObject::height;
    using DisplayObject::width;
    void width(double) override;  // 0: the content's own
    void height(double) override;
    Box content() const override;

private:
    void arrange();
    void forget();
    std::string _url;
    Ref<DisplayObject> _loaded;
    TrimRecord _trim;
    double _ownWidth = 0, _ownHeight = 0, _width = 0, _height = 0;
    bool _smoothing = true;
};
