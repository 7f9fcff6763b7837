#pragma once

/// Asks the cruiser's scripts for the rest of the game.
class CruisersUtil
{
public:
    static int getMyCruiserLevel();
    static void setMyCruiserLevel(int level);
    static int getFinishedOrderCount();
    /// The player has bought a component.
    static void getNewCruiserComponent(int slot, int itemId);
    static bool isCruiserComponentUnlocked(int slot, int itemId);
    static void syncSelfCruisers(const char* jsonText);
    static void showCruisesUnlockGuideIfNeed();
    static void showCruiserLayerWithName(const char* createFunction, const char* name);
    static bool isCruiserUnlocked();
};
