#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class MenuItem;
}
class AreaBase;
class GameMap;

/// Picks up a map object when a finger rests on it.
class GameMapLongPressHandleLayer : public engine::Layer
{
public:
    /// The map makes it, and has it as a child.
    static GameMapLongPressHandleLayer* createInstance();
    /// Of the farm on screen, or null.
    static GameMapLongPressHandleLayer* getInstance();
    GameMapLongPressHandleLayer();
    ~GameMapLongPressHandleLayer() override;
    bool init() override;
    void setGameMap(GameMap* map);

    void setPressedAreaBase(engine::Touch* touch, AreaBase* object);
    /// A button on an object is pressed. True when the waiting begins.
    bool setTouchedMenuAndAreaBase(engine::MenuItem* item, AreaBase* object);
    void setPressedLuaAreaBase(AreaBase* object, const engine::Point& point);
    void cancelPressedAreaBase(engine::Touch* touch, AreaBase* object);
    /// The object was put down.
    static void moveAreaBaseEnded();

    void registerWithTouchDispatcher() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

    static inline bool m_bEnabled = true;
    static inline float m_fPressDuration = 0.5f; ///< seconds

protected:
    void scheduleEnterEditMode(float = 0);
    void unscheduleEnterEditMode();
    void enterEditMode(float = 0);
    void onMoveAreaBaseEnded();
    void playWaitingAnimation();
    void stopWaitingAnimation();
};
