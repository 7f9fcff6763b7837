#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/UI/Panel/CBaseLayer.h"

/// Which pond the guide is about.
enum DuckGoosePondGuideType : int
{
    DuckGoosePondGuideDuck = 0,
    DuckGoosePondGuideGoose = 1,
    DuckGoosePondGuideNone = 2
};

/// Is told to go on with buying the pond.
class DuckGoosePondAnimationDelegate
{
public:
    virtual ~DuckGoosePondAnimationDelegate() = default;

    virtual void completedDuckGooseAnimation() = 0;
};

/// Lesson and question before a duck or goose pond is bought.
class CDuckGoosePondBuyGuideLayer : public CBaseLayer, public engine::AnimationDelegate
{
public:
    /// Null for no pond.
    static CDuckGoosePondBuyGuideLayer* create(DuckGoosePondGuideType type);

    explicit CDuckGoosePondBuyGuideLayer(DuckGoosePondGuideType type);
    ~CDuckGoosePondBuyGuideLayer() override;

    /// A delegate that is an Object is retained.
    void setDelegate(DuckGoosePondAnimationDelegate* delegate);
    bool addAnmitionNode();
    void runAnimations();
    void menuCallback(engine::Object* sender);

    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    engine::Node* getPart(int tag) const;
    void finish(bool isCancelled);

    DuckGoosePondGuideType m_type;
    engine::Weak<engine::Node> m_root;
    engine::Ref<engine::AnimationManager> m_animations;
    DuckGoosePondAnimationDelegate* m_delegate = nullptr;
    engine::Ref<engine::Object> m_keptDelegate; ///< the same, when it can be kept
    bool m_isCancelled = false;
};
