#pragma once

#include "Engine/Base/Geometry.h"
#include "Game/UI/Text/CFontManager.h"

#include <string>

namespace engine
{
class Label;
class Node;
class Sprite;
}
class GameMap;
class StoreData;
struct PayMethod;

/// Purchase channel whose product id a pack uses.
enum PAYTYPE : int
{
    PayTypeAlipay = 0,
    PayTypeIOS = 1,
    PayTypeXiaomi = 2,
    PayTypeMM = 3,
    PayTypeQihoo = 4,
    PayTypeNone = 5
};

/// The key of the channel's product id in a pack's record. Empty for none.
std::string getPaymentIdByType(int type);
PAYTYPE getPayTypebyId(const std::string& key);

/// The picture of a token or currency, by the id that the token store has for it. Empty for an unknown one.
std::string getTokenIconFile(int id);

/// Puts a sprite on the parent and hands it out. With z -1 it keeps its own.
void initIcon(engine::Node* parent, engine::Sprite*& sprite, const std::string& frame, const engine::Point& position,
              int z);
void initLabel(engine::Node* parent, engine::Label*& label, const CFontManager::fontConfig& font,
               const engine::Point& position, const std::string& text, int tag);
void hideSubNodeIfExist(engine::Node* parent, int tag);

/// Takes the price that the player was told, and gives the item's experience. What flies away then, "" for nothing.
std::string buyAt(const StoreData& item, const PayMethod& price);

/// The player chooses a place for what was bought, once its pictures are there.
void startPlacing(GameMap& map, const StoreData& item);
