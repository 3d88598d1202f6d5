#pragma once
#include <functional>
#include <map>
#include <string>
#include <string_view>

// The addresses that the services answer. A file adds its own with a static object; the longest fitting path wins.
struct WebRequest {
    std::string path;  // without the leading slash
    std::map<std::string, std::string> query;
    std::string body;

    std::string value(const std::string& name) const {
        const auto found = query.find(name);
        return found == query.end() ? "" : found->second;
    }
};

struct WebAnswer {
    std::string body{};
    int status = 200;
    std::string type = "text/plain; charset=utf-8";
    static WebAnswer notFound() { return {.body = "not found", .status = 404}; }
};

struct WebRoute {
    using Serve = std::function<WebAnswer(const WebRequest&)>;
    WebRoute(std::string path, Serve);
};

WebAnswer serve(const WebRequest&);  // one request at a time

struct ServiceOptions {
    int port = 8080;
    std::string content = "content", state = "state";  // folders
    std::string address(std::string_view path = "") const {
        return "http://127.0.0.1:" + std::to_string(port) + "/" + std::string(path);
    }
};
inline ServiceOptions Options;
