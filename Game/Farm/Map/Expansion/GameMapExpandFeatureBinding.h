#pragma once

/// Tells a feature before and after its land is unlocked.
class GameMapExpandFeatureBinding
{
public:
    virtual ~GameMapExpandFeatureBinding() = default;

    virtual void beforeUnlock() {}
    virtual void onFeatureUnlock() = 0;

    /// The land that it is about, counted from 1.
    void setDelegateExpandTile(int tileNumber);
    /// Shows the player where to unlock it.
    void guideUnlockTile(int tileNumber);
};
