#pragma once

#include "Engine/Base/Geometry.h"

#include <initializer_list>
#include <string>
#include <utility>

class MyTapTip;
class StoreData;

namespace engine
{
class Node;
class Object;
}

// What a cell of a shop tells about its item, in a tip over the shop's window.

/// Name and description; of crops and trees also how long they grow, and what one product sells for.
MyTapTip* makeItemInfoTip(const std::string& description, StoreData& item, engine::Object* creator);
/// A further line with a picture and a text, or two of each.
void addTipRow(MyTapTip& tip, std::initializer_list<std::pair<const char*, std::string>> parts, float iconScale = 1);

/// Puts the tip at a point of the screen, with its arrow on the side that has room.
void showItemInfoTip(engine::Node* window, MyTapTip* tip, const engine::Point& point);
/// Null when there is none, or one of another creator.
MyTapTip* findItemInfoTip(engine::Node* window, const engine::Object* creator = nullptr);
void removeItemInfoTip(engine::Node* window);
