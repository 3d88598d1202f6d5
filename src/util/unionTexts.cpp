/*
 * Turns guild data into what the panels show: names of posts and ranks, progress counts, time
 * filters, a page of events and the sentence for an event. These members of UnionDataState work
 * from their arguments and fixed tables and change no guild data.
 */
#include "globals/unionData.h"

#include "base/lang.h"
#include "data/guild.h"
#include "globals/constantType.h"
#include "runtime/html.h"
#include "util/tipHtml.h"

std::string UnionDataState::getPosition(int rankOrPost) {
    // Posts and ranks come through the same number. The range of posts is tested first, so a rank
    // numbered within it would be shown as a post.
    if (rankOrPost >= FIRST_POST && rankOrPost <= LAST_POST) return UnionUtil::getPosition(rankOrPost);
    const auto* const rank = unionCompetenceData().find(rankOrPost);
    return rank ? rank->display : "";
}

std::string UnionDataState::getStausTxt(int64_t have, int64_t need) {
    // Reaching the need exactly is enough for green: 10/10 is green, 9/10 red.
    return StringUtil::setColor(substitute("{0}/{1}", {have, need}), have >= need ? tip::GREEN : tip::RED);
}

std::vector<UnionDataState::TimeType> UnionDataState::getTimeTypeList() {
    std::vector<TimeType> filters;
    for (const char* const span : {"Tất cả", "Hôm nay", "Hôm qua", "3 ngày qua", "7 ngày qua", "30 ngày qua"})
        filters.push_back({int32_t(filters.size()) - 1, span});
    return filters;
}

std::array<std::optional<UnionEvent>, UnionDataState::EVENTS_PER_PAGE> UnionDataState::getAllPageEvents(
    int page, const std::vector<UnionEvent>& events) {
    std::array<std::optional<UnionEvent>, EVENTS_PER_PAGE> shown;
    // Pages count from 1, and page 0 or a negative one shows the first. Page 3 skips two full
    // pages; places behind the last event stay empty.
    const size_t first = size_t(std::max(0, page - 1)) * shown.size();
    for (size_t i = 0; i < shown.size() && first + i < events.size(); ++i) shown[i] = events[first + i];
    return shown;
}

std::string UnionDataState::getEventsTxt(int eventType, const std::vector<std::string>& parameters) {
    static const std::map<int, std::string_view> EVENTS{
        {ConstantType.UNION_GONG_XIAN, "{0} quyên góp {1} điểm."},
        {ConstantType.UNION_SHENG_ZHI, "{0} được phong làm {1}."},
        {ConstantType.UNION_SHENG_JI, "{0} nâng quân đoàn lên cấp {1}."},
        {ConstantType.UNION_KUO_ZHAO, "{0} mở rộng quân đoàn."},
        {ConstantType.UNION_QU_DAI_TUAN_ZHANG, "{0} thay {1} làm đoàn trưởng."},
        {ConstantType.UNION_ZHUAN_LANG, "{0} nhường chức đoàn trưởng cho {1}."},
        {ConstantType.UNION_KE_JI, "{0} nâng công nghệ {1}."},
        {ConstantType.UNION_WAR_WIN, "Quân đoàn đánh thắng {0}."},
        {ConstantType.UNION_WAR_LOSE, "Quân đoàn thua {0}."},
        {ConstantType.UNION_TI_REN, "{0} đuổi {1} khỏi quân đoàn."},
        {ConstantType.UNION_TUI_CHU, "{0} rời quân đoàn."},
        {ConstantType.UNION_TUI_JIAN, "{0} giúp quân đoàn được đề cử."}};
    std::vector<Value> values;
    std::string all;
    for (const auto& parameter : parameters) {
        // Escaped first and coloured after, so that a "<" in a parameter shows as a letter while
        // the font tags still work.
        values.emplace_back(StringUtil::setColor(escapeHtml(parameter), "#66ccff"));
        all += (all.empty() ? "" : " ") + values.back().text;
    }
    const auto known = EVENTS.find(eventType);
    // An event type without a sentence still shows its coloured parameters, separated by spaces.
    return known == EVENTS.end() ? all : substitute(known->second, values);
}
