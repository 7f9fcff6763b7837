#pragma once

#include "Engine/Base/Callback.h"

class AreaBase;

/// The switch above a producer, while the player chooses what works by itself.
namespace AutomationSwitch
{
/// In place of an older one. None on a building site, and none while a skill feeds the producer.
void show(AreaBase* producer, bool isOn, const engine::MenuHandler& pressed);
void hide(AreaBase* producer);
bool isShown(AreaBase* producer);
/// The player has tapped the producer itself.
void flip(AreaBase* producer);
/// The producer is busy with a large order: the switch stays off, and the player reads why.
void refuse(AreaBase* producer, engine::Object* sender);
}
