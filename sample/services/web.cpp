#include "web.h"

#include <mutex>

#include "world.h"

namespace {

std::map<std::string, WebRoute::Serve>& routes() {  // filled by static objects of other files
    static std::map<std::string, WebRoute::Serve> all;
    return all;
}

}  // namespace

WebRoute::WebRoute(std::string path, Serve serve) { routes()[std::move(path)] = std::move(serve); }

WebAnswer serve(const WebRequest& request) {
    static std::mutex one;
    const std::scoped_lock lock(one);
    for (auto route = routes().rbegin(); route != routes().rend(); ++route) {  // longer paths stand behind shorter ones
        if (!request.path.starts_with(route->first)) continue;
        WebAnswer answer = route->second(request);
        World.save();
        return answer;
    }
    return WebAnswer::notFound();
}
