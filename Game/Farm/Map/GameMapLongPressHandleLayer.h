#pragma once

#include "Engine/Scene/Layer.h"

namespace engine
{
class MenuItem;
}
class AreaBase;
class GameMap;

/// Picks up a map object when a finger rests on it: after a moment a bar fills above the finger, and when it is full
/// the object hangs on the finger. The layer watches each touch that begins on the map, and whatever answers it tells
/// the layer what it is.
class GameMapLongPressHandleLayer : public engine::Layer
{
public:
    /// The map makes it, and has it as a child.
    static GameMapLongPressHandleLayer* createInstance();
    /// Of the farm on screen, or null.
    static GameMapLongPressHandleLayer* getInstance();
    bool init() override;
    void onExit() override;
    void setGameMap(GameMap* map);

    void setPressedAreaBase(engine::Touch* touch, AreaBase* object);
    /// A button on an object is pressed. True when the waiting begins.
    bool setTouchedMenuAndAreaBase(engine::MenuItem* item, AreaBase* object);
    /// For scripts: the point where the finger is now.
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

private:
    void press(AreaBase* object, float delay);
    void cancel();
    bool isWaitingPossible() const;

    engine::Weak<GameMap> m_map;
    engine::Weak<AreaBase> m_pressedObject;
    engine::Weak<AreaBase> m_movedObject; ///< that the last long press picked up
    engine::Ref<engine::Touch> m_touch;   ///< null while no finger is down
    bool m_isOwnFarm = false;

    static inline engine::Weak<GameMapLongPressHandleLayer> m_pInstanceLayer;
    static inline engine::Weak<GameMapLongPressHandleLayer> m_pSecondInstanceLayer; ///< with both farms built
};
