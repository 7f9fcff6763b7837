#pragma once

#include <string>
#include <vector>

namespace engine
{
class Array;
class Dictionary;
class Node;
}
class AreaData;
class MachineProductSelector;
class MakerUI;

/// What the inputs and the tray of a classic producer share. Its materials and products are ids in the lists of its
/// item and its record; the producer itself counts them from 1, in the item's order.
namespace MachineGoods
{
/// The id at a place, empty where there is none.
std::string idAt(const engine::Array* ids, int index);
/// The number of an id, 0 when it isn't there.
int numberOf(const engine::Array* ids, const std::string& id);
/// The numbers of what a record keeps. What the item no longer lists leaves the record, as both are counted alike.
std::vector<std::string> readNumbers(engine::Array* saved, const engine::Array* ids);

/// A machine that works by itself while the player moves it tells the server where it will stand.
void addPlaceWhileMoving(engine::Dictionary* parameters, MakerUI* producer);

// Newer machines use these, too

/// The player wants another product: its number from 0, and the material. The device remembers the choice by the
/// machine's place, and the server by the material.
void saveChoice(AreaData* record, int index, const std::string& material);

/// On the machine's picture, in place of the old bubble: it grows and bobs as long as a large order runs.
void addBatchBadge(engine::Node* picture);

/// In the middle of the farm's scene, in place of an open one. Null does nothing.
void showSelector(MachineProductSelector* panel);
}
