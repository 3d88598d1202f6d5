#pragma once
#include "script.h"

class Driver;

// The steps of a script that find their thing by its name, as docs/driver.md tells them. Each throws what did not hold.
namespace script {

void press(Driver&, const Step&);
void pressIcon(Driver&, const Step&);
void pressHouse(Driver&, const Step&);
void until(Driver&, const Step&);
void expect(Driver&, const Step&);
void tellTexts(Driver&, const Step&);
void tellReach(Driver&, const Step&);

}  // namespace script
