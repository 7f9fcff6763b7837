#pragma once

#include "Game/Common/USER_PROPERTY_TYPE.h"

#include <functional>

class AreaBase;
class AreaData;
class CBaseLayer;
class QMAlertWindowDelegate;
class StoreData;
struct PayMethod;

namespace engine
{
class Node;
}

// How the player gets the materials for a construction or an upgrade.

/// Where pieces lie that can be put into an object.
enum class MaterialSource
{
    None,
    GiftBox,
    Barn,
    LabBarn
};

/// The first that has the item.
MaterialSource findMaterialSource(int itemId, bool alsoInLab);
/// The picture of the button that takes from there.
const char* getButtonFrame(MaterialSource source);
/// Asks whether to put in as many as the object takes. The window has the tag, and the item's number as user object.
void askToUseMaterial(MaterialSource source, int itemId, AreaBase* object, QMAlertWindowDelegate* delegate,
                      engine::Node* panel, int tag);
void useMaterial(MaterialSource source, int itemId, AreaBase* object, engine::Node* panel);

enum class PieceCheck
{
    TooExpensive, ///< and the player has been told
    MustAsk,
    CanBuy
};

/// Whether one piece can be bought at this price, and without a question.
PieceCheck checkPiece(const PayMethod& price);
/// Of the button that buys one.
const char* getBuyCaption(const PayMethod& price);
void askToBuyPiece(const StoreData& item, const PayMethod& price, QMAlertWindowDelegate* delegate, engine::Node* panel,
                   int tag);
/// Sprinklers aren't put into their well: each plot that the player taps from now on gets one, and is paid by itself.
void startPlacingSprinklers(int itemId, CBaseLayer* panel);

/// What the missing materials of a panel cost, as bits.
enum PriceType : int
{
    PriceTypeRc = 1,
    PriceTypeTc = 2,
    PriceTypeOther = 4 ///< coins, or no price
};

PriceType getPriceTypeOf(USER_PROPERTY_TYPE currency);
/// Only then can all of them be paid together.
inline bool isOneCurrency(int priceTypes)
{
    return priceTypes <= PriceTypeTc;
}
/// Puts all items that the object's level asks for into it.
void deliverAll(AreaData& record);

/// The panel in which an object under construction gets its materials.
void showMaterialPanel(AreaBase* object);
void addMaterial(AreaData& record, int itemId, int count);
/// Opens an object for use when it has all materials of its construction. False while some are missing.
bool finishConstruction(AreaBase* object);
/// Tells the server that an object has all materials of its level. The story that waits for the object begins.
void saveFinishedLevel(AreaData* record);

/// Leads to what makes the item: on the farm, in the warehouse or in the shop. Panels are left before a window opens.
/// False when it is nowhere.
bool goToProducer(int itemId, const std::function<void()>& leavePanels);
