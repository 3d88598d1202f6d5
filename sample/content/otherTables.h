#pragma once
#include "package/writtenTables.h"

class ZipArchive;

// The tables as another server may have them: every list of things as long as its file allows, or all that may be left
// out of a row left out.
enum class Extent { full, bare };
Tables otherTables(const ZipArchive& tables, Extent);
