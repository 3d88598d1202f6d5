/*
 * Hangs the fitting on the field's `changed` handler and returns the same field.
 */
#include "ui/kit/fitText.h"

#include "util/textStyle.h"

Ref<GameTextField> fitText(Ref<GameTextField> field, double height) {
    field->changed = [height](GameTextField& text) { TextStyle::fit(text, height); };
    return field;
}
