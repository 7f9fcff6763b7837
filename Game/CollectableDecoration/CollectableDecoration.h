/*
 * Declares a map ornament that is its own animation delegate, so the end of an animation can be
 * reported to the object itself. Most of its interface overrides hooks of Ornament, and the state
 * between those calls sits in one protected field that subclasses can reach.
 */
#pragma once

#include "Engine/Layout/AnimationManager.h"
#include "Game/CollectableDecoration/CollectableDecorationData.h"
#include "Game/MapObject/Decoration/Ornament.h"

namespace engine
{
class Event;
class Node;
class Touch;
}

class AreaBase;
class AreaData;
class PlayerData;

/// A decoration that neighbours clean and its owner collects from.
class CollectableDecoration : public Ornament, public engine::AnimationDelegate
{
public:
    explicit CollectableDecoration(AreaData* record);
    ~CollectableDecoration() override;

    /// Null for none.
    virtual PlayerData* getCleanPlayer();

    void onEnter() override;
    void onExit() override;
    void rotateObject() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    bool isCanCollect() override;
    void newSetIconImage(const char* path, engine::Node* bubble) override;
    void objectAttached(AreaBase* base) override;
    void objectDetached() override;
    int getDecoState() override;
    void AreaOnClickedInNeighbor() override;
    void AreaOnClickedAtHome() override;
    void completedAnimationSequenceNamed(const char* name) override;

protected:
    // Starts at 4, not at 0, because 0 is DecorationStateCanClean: a zeroed field would make a
    // fresh decoration look ready for cleaning.
    int m_decorationState = DecorationStateInvalid;
};
