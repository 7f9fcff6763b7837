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
    /// The tutorial begins with an empty barrel, and gives back what was in it.
    static void hideBait();
    /// Of what is hidden: the server takes it at each cast.
    static void payHiddenBait(int cost) { m_hiddenBait -= cost; }
    /// Ends both tutorials.
    static void end();

    static inline bool m_bInFishGuide = false;
    static inline bool m_bInNetFishGuide = false;

private:
    static inline int m_hiddenBait = 0;
};
