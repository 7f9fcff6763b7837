/*
 * Declares a map object with two phases, told apart by the construction mark in its record: a site
 * that takes materials, then a tree that takes experience items. The material, touch and rotation
 * overrides switch between them, and as animation delegate the tree hears when a sequence ends.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/Objects/ContructableAreaBase.h"

namespace Zentik
{
class CFeature;
}

/// A tree that grows through levels with friends' help. Scripts have its rules.
class CloseFriendTree : public ContructableAreaBase, public engine::AnimationDelegate
{
public:
    static CloseFriendTree* create(AreaData* record);
    explicit CloseFriendTree(AreaData* record);
    ~CloseFriendTree() override;

    void updateTree();
    void updateTreeLevel();
    int getTreeLevel();
    void onTreeLevelUp(int level);
    void refreshTreeState();
    void playAnimation(const char* name);
    void openUI();
    void openIncompleteUI();
    int canUseMaterialAddExp(int itemId);

    void onEnter() override;
    void onExit() override;
    int remainingProcessingTime() override;
    int remainingProcessingTimeInPercentage() override;
    void rotateObject() override;
    using AreaBase::isAreaBaseTouched;
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    int canUseMaterial(int itemId) override;
    void useMaterial(int itemId, int count) override;
    bool checkIfComplete() override;
    void assembleIncompleteUI() override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    engine::Node* loadCCBI();

private:
    bool isBuilt();
    void showIncompletePicture();
    void showGrownTree();

    // Null until loadCCBI() has found a layout, and again when a later load fails. Its link back
    // to the tree is cut in onExit() and in the destructor, and restored in onEnter().
    engine::Ref<engine::AnimationManager> m_pAnimationManager;
    Zentik::CFeature* m_pFeature; ///< lives longer; may be null
};
