#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"

namespace engine
{
class Event;
class Object;
class Touch;
}

/// Panel that shows which rod belongs to which net.
class CNetFishingNetRodTips : public engine::Node,
                              public engine::TouchDelegate,
                              public engine::AnimationDelegate,
                              public engine::has_slots
{
public:
    static CNetFishingNetRodTips* create();

    CNetFishingNetRodTips();
    ~CNetFishingNetRodTips() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void completedAnimationSequenceNamed(const char* name) override;
    void menuCallBack(engine::Object* sender);

    /// 0 for none.
    int getTouchedItemID(engine::Touch* touch);
    /// A spinner without a path.
    void addIcon(engine::Node* holder, const char* path);

protected:
    void internetImageReady(const char* path, const char* name, const char* kind);
};
