#pragma once

struct AnniversaryDataState {
    bool dayComplete = false;  // today's time online has brought all that it can
};
inline AnniversaryDataState AnniversaryData;
