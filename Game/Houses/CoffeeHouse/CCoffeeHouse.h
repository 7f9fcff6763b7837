#pragma once

#include "Engine/Script/ScriptHandler.h"
#include "Game/Objects/Building/ConstructableBuilding.h"

namespace engine
{
class Event;
class Node;
struct Point;
class Touch;
}
class ActivityBubble;
class AreaData;

/// The coffee house on the farm, opening the endless quest.
class CCoffeeHouse : public ConstructableBuilding
{
public:
    explicit CCoffeeHouse(AreaData* record);
    ~CCoffeeHouse() override;

    void onEnter() override;
    bool loadBuildingSkin() override;
    void addMoveSelectionPopup(bool isNew, bool isPlacing) override;
    using ConstructableBuilding::setObjectHighlight;
    void setObjectHighlight(bool highlight) override;
    void rotateObject() override;
    using AreaBase::isAreaBaseTouched;
    bool isAreaBaseTouched(const engine::Point& point) override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void openUI() override;
    void updateWithIcon(bool complete) override;

    /// On the picture, which is narrow at the foot. The point is the world's.
    bool isInBoardBoundingBox(const engine::Point& point);

    // For the quest's scripts

    void setIdle(bool idle);
    void showBubble(engine::Node* icon, float scale);
    void hideBubble();
    /// Called when the player taps the bubble.
    void setBubbleHandler(int handler);

private:
    void checkQuest(float);
    bool isOnBubble(engine::Touch* touch);

    bool m_isIdle = false; ///< it is closed
    engine::Weak<ActivityBubble> m_bubble;
    engine::ScriptHandler m_bubbleHandler;
};
