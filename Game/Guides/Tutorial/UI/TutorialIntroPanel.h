/*
 * Declares a card that serves as the owner of its own layout: it takes in the named nodes,
 * supplies the close handler and hears of finished animations. Two public factories share one
 * private create(), which fills the card.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Panel/LayoutMembers.h"

/// A card that sums up farming or animal keeping in four steps.
class TutorialIntroPanel : public CBaseLayer,
                           public engine::AnimationDelegate,
                           public engine::MemberAssigner,
                           public engine::SelectorResolver
{
public:
    static TutorialIntroPanel* createPlantIntroPanel();
    static TutorialIntroPanel* createAnimalIntroPanel();
    ~TutorialIntroPanel() override;
    bool init() override;

    void onEnter() override;
    void willShow() override;
    bool respondToBackBtn() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    void completedAnimationSequenceNamed(const char*) override {}

protected:
    void onClose(engine::Object* sender);

private:
    // Only named here; its fields matter to the .cpp alone.
    struct Texts;
    static TutorialIntroPanel* create(const char* shownPicture, const char* hiddenPicture, const Texts& texts);

    // The layout's names for the nodes that create() looks up, so the two must agree.
    LayoutMembers m_members{"nodeSeed", "nodeAnimal", "lblTitle0", "lblTitle1",
                            "txtStep1", "txtStep2",   "txtStep3",  "txtStep4"};
    // Kept because willShow() starts a sequence on it each time.
    engine::Ref<engine::AnimationManager> m_animations;
};
