#pragma once

class CFarmContestEntry;

/// Keeps the entries of the farm contest on the device.
class CFarmContestController
{
public:
    /// Null when there is none.
    CFarmContestEntry* loadEntryFromCache(const char* snsid, int round);
    bool saveEntryToCache(CFarmContestEntry* entry);
    void beginVisit(CFarmContestEntry*) {}
    void endVisit() {}
};
