#pragma once

#include "Game/Farm/Map/Expansion/GameMapExpandFeatureBinding.h"

/// Tells all scripts that land for a feature is unlocked.
class GameMapExpandFeatureBindingForLua : public GameMapExpandFeatureBinding
{
public:
    /// For the land with this number. It stays as long as the game.
    static GameMapExpandFeatureBindingForLua* create(int tileNumber);

    void beforeUnlock() override;
    void onFeatureUnlock() override;
};
