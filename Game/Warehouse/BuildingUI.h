#pragma once

/// The warehouse on the farm, with the objects that the player has put away.
class BuildingUI
{
public:
    /// The one of a farm; 0 is the farm that game code works on. Null when there is none.
    static BuildingUI* sharedInstanceVariable(int scene);

    /// Keeps the order of the objects on the device.
    void saveStorageData();
};
