#pragma once

/// Tells whether a fishing tutorial is due or running.
class CFishingGuideLayer
{
public:
    /// Whether the tutorial starts now. From then on it runs.
    static bool checkIfNeedShowGuide();
    static bool isInFishGuide() { return m_bInFishGuide; }
    static bool checkIfNeedShowNetGuide();
    static bool isInNetFishGuide() { return m_bInNetFishGuide; }

    static inline bool m_bInFishGuide = false;
    static inline bool m_bInNetFishGuide = false;
};
