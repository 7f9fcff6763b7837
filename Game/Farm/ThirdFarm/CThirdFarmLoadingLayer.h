#pragma once

namespace engine
{
class Scene;
}

/// Gets the third farm's loading scene from the scripts.
class CThirdFarmLoadingLayer
{
public:
    /// Null when the scripts have none.
    static engine::Scene* scene();
};
