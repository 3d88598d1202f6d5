#pragma once
#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "runtime/http.h"

// The start has one request under way at a time: a new one gives up the last, whose answer is then never delivered.
void load(std::string address, http::Done, http::Progress = {});
void stopLoading();

// A question to the login service. No text comes when it can't be reached or refuses.
using WebPairs = std::vector<std::pair<std::string_view, std::string>>;
void askWebService(std::string_view path, const WebPairs&, std::function<void(const std::optional<std::string>&)>);
std::string webAddress(std::string_view path, const WebPairs&);
