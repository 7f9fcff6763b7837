#pragma once

/// Leads new players through fishing.
class CFishingGuideLayer
{
public:
    static bool isInFishGuide() { return m_bInFishGuide; }

private:
    static inline bool m_bInFishGuide = false;
};
