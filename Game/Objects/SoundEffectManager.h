#pragma once

#include "Engine/Scene/Layer.h"
#include "Game/Farm/Scene/SceneType.h"

#include <vector>

class AreaBase;

/// Lets the farm's animals sound now and then, as long as it is on stage.
class SoundEffectManager : public engine::Layer
{
public:
    static SoundEffectManager* sharedInstance();

    void addSoundObject(AreaBase* object);
    void removeSoundObject(AreaBase* object);
    bool containsSoundObject(AreaBase* object) const;

    /// The sound of a registered object, but not twice within half a minute.
    void playSpecificSound(AreaBase* object);
    void playRandomSound(float);
    /// The player leaves this farm.
    void invalidate(SceneType scene);

    void onEnter() override;

private:
    SoundEffectManager();
    ~SoundEffectManager() override;
    bool checkSoundTimer(AreaBase* object);

    std::vector<engine::Ref<AreaBase>> m_objects;
    engine::Weak<AreaBase> m_lastObject;
    double m_lastTime = 0; ///< server time, seconds
};

/// The sound of a random animal.
void playRandomEffect();
