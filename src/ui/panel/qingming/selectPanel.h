#pragma once
#include "ui/kit/pagedCells.h"
#include "ui/kit/panel.h"

struct BagItemVo;

// Asks which of his pieces of equipment, or which of his gift boxes, the player means.
class SelectPanel final : public BasePanel {
public:
    using Piece = std::shared_ptr<BagItemVo>;  // equipment shows its level
    using Chosen = std::function<void(const Piece&)>;

    SelectPanel();
    ~SelectPanel() override;
    static void update(std::vector<Piece>, Chosen = {}, std::string_view html = {});  // opens it
    static void closePanel();
    void clear() override;

private:
    class ChangeSelectItem;
    void initChildUI() override;

    Chosen _selectedFunc;
    Ref<PagedCells<ChangeSelectItem>> _cells;
    Ref<GameTextField> _description;
};
