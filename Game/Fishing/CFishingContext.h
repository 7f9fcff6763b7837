#pragma once

/// All fishing state of the player: gear, bait, chances, history.
class CFishingContext
{
public:
    virtual ~CFishingContext() = default;

    virtual bool getIsInFishingScene() const { return m_isInFishingScene; }
    virtual void setIsInFishingScene(bool is) { m_isInFishingScene = is; }

private:
    bool m_isInFishingScene = false;
};
