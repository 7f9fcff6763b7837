#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Input/TouchDelegate.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"
#include "Game/Farm/Scene/SceneType.h"

#include <string>

/// Base of the buildings that stand outside the tile grid. The position is the centre of what it shows.
class OuterAreaBase : public engine::Node,
                      public engine::TouchDelegate,
                      public engine::AnimationDelegate,
                      public engine::has_slots
{
public:
    static constexpr int skinTag = 201905173;

    ~OuterAreaBase() override;

    void onEnter() override;
    void onExit() override;
    /// While hidden, its animation goes on without moving anything.
    void setHide(bool hide) override;

    /// The key by which the scripts know the building's skins.
    virtual std::string getBuildingName() { return ""; }
    /// False: there is none, and the building shows nothing.
    virtual bool loadBuildingSkin();
    void onSkinChanged(const std::string& building, int skin);
    /// These two are null without a skin, the second also for a plain picture.
    engine::Node* getBuildingNode() const { return m_buildingNode.get(); }
    engine::AnimationManager* getAnimationManager() const { return m_animationManager.get(); }
    void completedAnimationSequenceNamed(const char*) override {}

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    virtual bool isTouched(engine::Touch* touch);

    /// Whether the building's feature is open to the player.
    virtual bool isUnlocked() = 0;
    /// The bubble that tells the building's state.
    virtual void removeBubble() {}
    virtual void onClicked();
    virtual void onClickedIfLocked() = 0;
    virtual void onClickedIfUnlocked() = 0;

    virtual bool getTouchMoved() { return m_touchMoved; }
    virtual void setTouchMoved(bool moved) { m_touchMoved = moved; }
    /// A mark of its own; a tap asks isUnlocked().
    virtual bool getUnlocked() { return m_unlocked; }
    virtual void setUnlocked(bool unlocked) { m_unlocked = unlocked; }
    virtual SceneType getOwnerScene() { return m_ownerScene; }
    virtual void setOwnerScene(SceneType scene) { m_ownerScene = scene; }

protected:
    engine::Ref<engine::AnimationManager> m_animationManager;
    engine::Weak<engine::Node> m_buildingNode;

private:
    bool m_touchMoved = false;
    bool m_unlocked = false;
    SceneType m_ownerScene = SceneTypeNull;
};

/// What stands outside the tile grid of the farm on screen, by its GameSceneTag. Null for none.
engine::Node* findOuterBuilding(int tag);
