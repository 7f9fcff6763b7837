/*
 * A menu that takes a touch only when the map is in its normal state and no other object has
 * claimed that touch.
 */
#include "Game/Objects/QMMenuForMapObject.h"

#include "Engine/Input/TouchDispatcher.h"
#include "Engine/Input/Touches.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"

QMMenuForMapObject* QMMenuForMapObject::create()
{
    return engine::make<QMMenuForMapObject>();
}

void QMMenuForMapObject::registerWithTouchDispatcher()
{
    startTouches(this, false);
}

bool QMMenuForMapObject::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    GameMap* const map = mapOnScreen();
    // The menu itself is asked last, so a refused touch doesn't start a press on a button.
    if (!map || map->getState() != GameMapState_normal || map->isAreaBaseHandledTouch() ||
        !Menu::ccTouchBegan(touch, event))
        return false;
    // Claims the touch, so that whatever checks this flag next leaves it alone.
    map->setAreaBaseHandledTouch(true);
    return true;
}

static const auto binding = engine::ScriptClass<QMMenuForMapObject, engine::Menu>("Game", "QMMenuForMapObject")
                                .function("create", &QMMenuForMapObject::create);
