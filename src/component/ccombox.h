#pragma once
#include "com/zolt/views/component/list.h"
#include "component/cbutton.h"

struct ComboxEntry {
    std::string lable;  // markup
    int value = 0;
};

// A line that shows the chosen entry, and a list of all that opens above or beneath it, where there is more room.
class Ccombox final : public Container {
public:
    explicit Ccombox(std::vector<ComboxEntry> entries = {}, int visibleRows = 4, double width = 100);

    int value() const { return _value; }
    int getSelectIndex() const { return _index; }  // -1: none
    const std::vector<ComboxEntry>& data() const { return _entries; }
    void setSelectById(int index);  // one that is not there changes nothing
    std::string text() const { return _field->text(); }
    void text(std::string_view value) { _field->text(value); }
    void clear();
    Call change;  // after each choice, also of the same entry

private:
    void open();
    void close();

    std::vector<ComboxEntry> _entries;
    const int _visibleRows;
    int _index = -1, _value = 0;
    const Ref<TextField> _field = make<TextField>();
    Ref<List> _list;
    Life _opened;
};
