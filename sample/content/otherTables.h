#pragma once
#include "package/writtenTables.h"

class ZipArchive;

// The tables as another server may have them: every list of things as long as its file allows, all that may be left out
// of a row left out, or names of up to 25 letters.
enum class Extent { full, bare, longNames };
Tables otherTables(const ZipArchive& tables, Extent);
