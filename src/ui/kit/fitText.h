#pragma once
#include "ui/component/gameTextField.h"

// What takes a second line and then is higher than this is drawn smaller, as a long name above a price:
//     _name = fitText(text({.at = {0, 100}, .width = 120}), 23);
Ref<GameTextField> fitText(Ref<GameTextField>, double height);
