#pragma once
#include "com/zolt/views/component/list.h"
#include "runtime/text.h"

// A box that shows the chosen row, and opens a list of all beneath it.
class ComboBox : public Container {
public:
    explicit ComboBox(double width = 120, double height = 23, double rowHeight = 23, Ref<ScrollBar> = {});
    // Sends event::CHANGE when the player chooses another row.

    void dataProvider(std::vector<std::string> labels);   // html; a row that was chosen stays chosen, else the first is
    int selectedIndex() const { return _selectedIndex; }  // -1: none
    void selectedIndex(int);                              // bounded to the rows
    const std::string& selectedLabel() const { return _text->text(); }
    void htmlText(std::string_view);  // a text of its own in the place of a row

    void open();
    void close();
    bool isOpen() const { return _list->parent(); }
    void enable(bool);

    void rowCount(int count) { _list->rowCount(count); }
    void verticalGap(double gap) { _list->verticalGap(gap); }
    void setBgColor(uint32_t fill = 0x281D17, uint32_t line = 0xFFFFFF);
    void setListColor(const List::Colors& colors) { _list->setColor(colors); }
    void setBtnBgBitmapData(const ButtonPictures&, Point moved = {});

    using Container::height;
    using Container::width;
    void width(double) override;
    void height(double) override;

protected:
    void placed(Stage*) override;

private:
    void layOut();
    void show(std::string_view html);
    void choose();

    double _width, _height;
    std::vector<std::string> _labels;
    int _selectedIndex = -1;
    uint32_t _fillColor = 0x281D17, _lineColor = 0xFFFFFF;
    const Ref<TextField> _text = make<TextField>();
    const Ref<Button> _arrow;
    Point _arrowMoved;
    const Ref<List> _list;
    Life _opened;
};
