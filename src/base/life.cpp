/*
 * Holds one Life, made at the first call and shared by all callers.
 */
#include "base/life.h"

Life& wholeRun() {
    static Life life;
    return life;
}
