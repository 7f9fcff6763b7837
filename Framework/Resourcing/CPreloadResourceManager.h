#pragma once

/// Copies packages that ship with the application into the cache while the game loads.
class CPreloadResourceManager
{
public:
    static CPreloadResourceManager* sharedInstance();

    /// Called every frame while the game loads.
    void update(float dt);
};
