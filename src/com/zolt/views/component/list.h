#pragma once
#include "com/zolt/views/component/scrollContainer.h"

// Rows of text of which one is chosen. Labels are html.
class List : public Container {
public:
    struct Colors {
        uint32_t fill = 0x281D17, over = 0x4a372b, selected = 0x6b4c34, text = 0xFFFFFF;
    };
    List(double width, double rowHeight, Ref<ScrollBar> = {});

    void dataProvider(std::vector<std::string> labels);
    int selectedIndex() const { return _selectedIndex; }
    void selectedIndex(int);
    void rowCount(int);  // as many are shown at once
    void verticalGap(double);
    void setColor(const Colors&);
    Call itemClick;  // after the player chose a row, also the one that was chosen

    using Container::width;
    void width(double) override;

private:
    class Row;
    void build();
    void paint();

    std::vector<std::string> _labels;
    std::vector<Ref<Row>> _rows;
    const Ref<ScrollContainer> _view;
    double _width, _rowHeight, _gap = 0;
    int _rowCount = 7, _selectedIndex = -1;
    Colors _colors;
};
