#include "globals/unionData.h"

#include "base/lang.h"
#include "data/guild.h"
#include "runtime/html.h"
#include "util/tipHtml.h"

std::string UnionDataState::getPosition(int rankOrPost) {
    if (rankOrPost >= FIRST_POST && rankOrPost <= LAST_POST) return UnionUtil::getPosition(rankOrPost);
    const auto* const rank = unionCompetenceData().find(rankOrPost);
    return rank ? rank->display : "";
}

std::string UnionDataState::getStausTxt(int64_t have, int64_t need) {
    return StringUtil::setColor(substitute("{0}/{1}", {have, need}), have >= need ? tip::GREEN : tip::RED);
}

std::vector<UnionDataState::TimeType> UnionDataState::getTimeTypeList() {
    std::vector<TimeType> filters;
    for (const char* const span : {"all", "today", "yesterday", "3", "7", "30"})
        filters.push_back({int32_t(filters.size()) - 1, getString(std::string("union_time_") + span)});
    return filters;
}

std::array<std::optional<UnionEvent>, UnionDataState::EVENTS_PER_PAGE> UnionDataState::getAllPageEvents(
    int page, const std::vector<UnionEvent>& events) {
    std::array<std::optional<UnionEvent>, EVENTS_PER_PAGE> shown;
    const size_t first = size_t(std::max(0, page - 1)) * shown.size();
    for (size_t i = 0; i < shown.size() && first + i < events.size(); ++i) shown[i] = events[first + i];
    return shown;
}

std::string UnionDataState::getEventsTxt(int eventType, const std::vector<std::string>& parameters) {
    std::vector<Value> values;
    for (const auto& parameter : parameters) values.emplace_back(escapeHtml(parameter));
    return substitute(getString("union_event_" + std::to_string(eventType)), values);
}
