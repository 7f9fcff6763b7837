#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Objects/AreaBase.h"

class NewMachine;

/// A part that changes how a newer machine produces once both stand on the same base. Alone on the farm it shows only
/// its main part.
class NewMachinePlugIn : public AreaBase, public engine::MemberAssigner, public engine::AnimationDelegate
{
public:
    explicit NewMachinePlugIn(AreaData* record);
    ~NewMachinePlugIn() override;

    virtual bool initView();
    virtual engine::Node* getMainPart();
    virtual void showOutputPart(bool shown);
    /// The machine on its base has come or gone.
    virtual void updatePlugInWithMachine(NewMachine* machine, bool attached);
    /// Only the main part, or all of it.
    virtual void displayNormalView();
    virtual void displayWholeView();

    void onEnter() override;
    void onExit() override;
    void addMoveSelectionPopup(bool isNew, bool isPlacing) override;
    using AreaBase::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void objectWillAttach() override;
    void objectAttached(AreaBase* base) override;
    void objectDetached() override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char*) override {}

protected:
    /// Where the layout has it.
    void play(const char* sequence);

    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::Node> m_layout;
    engine::Weak<NewMachine> m_machine; ///< for which it works, null for none
};
