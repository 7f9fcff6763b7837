#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"

class LayerPanZoom;

/// The base of loading screens: drives the loader every frame, builds the farm, and puts it on stage in the end.
class GameSceneLoader : public engine::Layer, public engine::has_slots
{
public:
    GameSceneLoader();
    ~GameSceneLoader() override;

    /// To be called once the loader has finished.
    void startDisplayGame();

    void onEnter() override;
    void onExit() override;
    void update(float dt) override;

protected:
    virtual void onGameMapLoaderCompleted() {}
    virtual void updateLoadingProgress(int /*done*/, int /*total*/) {}

    void startLoadGameMap();
    void actuallyStartLoadGameMap(float = 0);
    void loadGameMap(float);
    void onGameLoaderStepProgress(int done, int total);
    void startDisplayForFastSwitchScene();

    float m_mapProgress = 0; ///< of 1
    bool m_isLightLoad = false;
    bool m_detachesScene = true; ///< takes the farm scene off its parent before it is built anew
    bool m_isBackToOwnFarm = false;
    bool m_hasStartedMap = false;
    bool m_isMapLoaded = false;
    int m_scriptLoaderKind = 0; ///< what the scripts hear when the screen leaves; 0 = nothing

private:
    engine::Weak<LayerPanZoom> m_lockedCamera; ///< of the farm that this screen covers
    bool m_wasTouchLocked = false;             ///< before this screen came
};
