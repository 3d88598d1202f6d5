#pragma once
#include "net/message/expedition.h"
#include "ui/component/pageButton.h"

// The expedition's fifteen cities on a map that is wider than its window.
class PassView final : public View {
public:
    PassView(Life& sceneIsCurrent, std::function<void(Long defender)> chosen);
    ~PassView() override;
    void updata(const std::vector<ExpeditionCity>&);

    static size_t indexs(const std::vector<ExpeditionCity>&);  // where the player stands

private:
    class ExpeditionCityItem;
    double pageWidth() const;
    void turnTo(int page);

    Life& _current;
    Ref<View> _content;
    Ref<Image> _map;
    std::vector<Ref<ExpeditionCityItem>> _cities;
    Ref<Clip> _arrow;
    Ref<PageButton> _pager;
};
