/*
 * Declares furniture as a map object that is also the delegate of its own layout's animations and
 * the receiver of the nodes the layout names. Loading fills m_animations and the two seats; a
 * plain picture leaves them null, so code that uses them has to allow for that.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Game/Objects/AreaBase.h"

class GameMap;

/// A piece of furniture in the house of the story's character. Some can be turned in four directions.
class Furniture : public AreaBase,
                  public engine::AnimationDelegate,
                  public engine::has_slots,
                  public engine::MemberAssigner
{
public:
    explicit Furniture(AreaData* record);
    ~Furniture() override;

    void playIdleSaodong();
    void set4RotateDirectionTimeLine();
    void playMoveUpAnimation();
    void playMoveDownAnimation();

    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

    void onEnter() override;
    void onExit() override;
    void setHide(bool hide) override;
    void addMoveSelectionPopup(bool isNew, bool isPlacing) override;
    void removeMoveSelectionPopup() override;
    using AreaBase::setObjectHighlight;
    // The using line above keeps the base class's other overloads visible, which this override
    // would hide.
    void setObjectHighlight(bool highlight) override;
    void rotateObject() override;
    void objectMoved(bool force) override;
    bool isTouched(engine::Touch* touch) override;
    bool isTouched(const engine::Point& point) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    bool is4DirectionRotate() override;
    /// Where a character sits, by the present direction.
    engine::Node* getNpcSitNode() override;

private:
    void placeBaseSprite(engine::Sprite* sprite);
    void addLayout(const std::string& path);
    /// False when there is no such animation.
    bool play(const char* name);
    // Goes by the record's direction alone, whether or not the piece has four.
    bool isSeenFromBehind() const;
    void onTapped(GameMap* map);
    void openOrClose();

    engine::Ref<engine::AnimationManager> m_animations; ///< null for a plain picture
    // Weak, since the seats belong to the layout's node tree and may go with it.
    engine::Weak<engine::Node> m_frontSeat;
    engine::Weak<engine::Node> m_backSeat;
    // Set only when a "close" timeline exists to undo it.
    bool m_isOpen = false;
};
