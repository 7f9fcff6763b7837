/*
 * Declares a map building that is constructed from materials and shows itself through an animated
 * layout. It is the delegate of its own animations, which lets one sequence follow another.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/Objects/ContructableAreaBase.h"

/// The kitchen on the farm, from which the kitchen's window opens.
class Kitchen : public ContructableAreaBase, public engine::AnimationDelegate
{
public:
    // Loads the skin at once and reads the record for it, so the record must be filled in
    // beforehand.
    explicit Kitchen(AreaData* record);
    ~Kitchen() override;

    void openUI();
    void openIncompleteUI();
    // Nothing moves while it is built.
    void playMoveUpAnimation();
    void playMoveDownAnimation();
    void playUpgradeAnimation();
    /// On the middle of the picture. The point is the world's.
    bool isInScaledBoundingBox(const engine::Point& point);

    bool loadBuildingSkin() override;
    void addMoveSelectionPopup(bool isNew, bool isPlacing) override;
    using AreaBase::setObjectHighlight;
    // The using line above keeps the base class's other overloads visible, which this one would
    // hide.
    void setObjectHighlight(bool highlight) override;
    void rotateObject() override;
    using AreaBase::isAreaBaseTouched;
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    int canUseMaterial(int itemId) override;
    void useMaterial(int itemId, int count) override;
    // True when the construction has been finished by this call.
    bool checkIfComplete() override;
    void assembleIncompleteUI() override;
    void completedAnimationSequenceNamed(const char* name) override;

private:
    // Does nothing while there is no animation manager.
    void play(const char* sequence);

    // Owned by the node tree as a child of the kitchen, hence weak and checked before use.
    engine::Weak<engine::Node> m_layout;
    // Held strongly, so the destructor can still detach the kitchen from it.
    engine::Ref<engine::AnimationManager> m_animations;
};
