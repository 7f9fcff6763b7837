#pragma once

#include "Library/Util/CSingleton.h"

/// Leads new players through their first lessons.
class CGuideService : public Zentik::CSingleton<CGuideService>
{
public:
    static CGuideService* sharedInstance() { return instance(); }

    /// While it is, most popups and features hold back.
    bool isInGuideMode();
};
