/*
 * Declares a loading screen that is three things at once: a scene loader that receives progress, a
 * delegate for animations and the receiver of nodes from a layout. Public setters change what the
 * player sees, while the handlers for load steps and downloads are protected.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/FarmScene/GameSceneLoader.h"

namespace engine
{
// A declaration is enough, since the header names scenes and load steps just as pointers.
class Scene;
}

namespace Zentik
{
class IGameLoadStep;
}

/// The loading screen of the second farm, with progress and tips.
class CSecondFarmLoadingLayer : public GameSceneLoader, public engine::AnimationDelegate, public engine::MemberAssigner
{
public:
    /// Null when the screen can't be built.
    static engine::Scene* scene();
    static CSecondFarmLoadingLayer* create();
    CSecondFarmLoadingLayer();
    ~CSecondFarmLoadingLayer() override;
    bool init() override;

    void setProgress(float fraction);
    void setProgressText(const char* text);
    void setLoadingText(const char* text);

    void onEnter() override;
    void onExit() override;
    void update(float dt) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    // The end of an animation needs no reaction on this screen, so the body is empty.
    void completedAnimationSequenceNamed(const char*) override {}

protected:
    void updateLoadingProgress(int done, int total) override;
    void onStartLoadStep(Zentik::IGameLoadStep* step, int type, int count);
    void onReportDownloadSize(unsigned bytes);
    void onResourceDownloadProgress(int done, int total, int64_t, int64_t);
    void onLoadingMapProgress(float fraction);
    void onLoadingCompleted(float);
    void fadeOutToExit();
};
