/*
 * Builds the parameters that each kind of player action sends along with its method name. A
 * constructor hands record, action type and method to QMAction, then reads what it needs from the
 * record through the small add helpers above the classes. The values are read while the
 * constructor runs, so the record must already be in the state that is to be reported. The record
 * may be null: the helpers then add nothing, while a few kinds still send fixed values or an
 * object id of 0.
 */
#include "Game/Session/GameState/QMActionKinds.h"

#include "Game/Objects/AreaData.h"

namespace
{
/// 0 without an object.
int objectIdOf(const AreaData* record)
{
    // For kinds that send the id in any case. addObject below leaves the parameter out instead, so
    // the two aren't interchangeable for a null record.
    return record ? record->getObjectId() : 0;
}

void addObject(QMAction& action, const AreaData* record)
{
    if (record)
        action.addParam("oid", record->getObjectId());
}

// Sends the id of the item, which is not the id of the placed object that addObject sends. The
// parameter's name differs between methods ("id", "plant_id", "itemid"), so the caller gives it.
void addItem(QMAction& action, const char* name, const AreaData* record)
{
    if (record)
        action.addParam(name, record->getId());
}

void addPlace(QMAction& action, const AreaData* record)
{
    if (!record)
        return;
    action.addParam("x", record->getPosX());
    action.addParam("y", record->getPosY());
}

void addFlip(QMAction& action, const char* name, const AreaData* record)
{
    if (record)
        action.addParam(name, record->getFlipped());
}

void addFood(QMAction& action, const AreaData* record)
{
    if (!record)
        return;
    addObject(action, record);
    // Only whether the property tests as true counts; its own value isn't sent.
    action.addParam("is_multi", record->getPropertyByName("is_multi") ? "1" : "0");
    action.addParam("type", record->getType().c_str());
}

void addPlot(QMAction& action, const AreaData* record)
{
    addObject(action, record);
    addItem(action, "id", record);
    addPlace(action, record);
}

/// It was bought, not given.
void addNewObject(QMAction& action, const AreaData* record)
{
    // Returns before is_gift is added, so that a missing record doesn't leave is_gift as the only
    // parameter.
    if (!record)
        return;
    addPlot(action, record);
    addFlip(action, "flip", record);
    action.addParam("is_gift", "0");
}

// Goes out as water_pipe with each install. It is fixed here because the record passed in supplies
// only the object id.
constexpr const char* sprinklerItem = "142";
}

// The one kind whose caller chooses the method; the others name theirs in the constructor.
QMAction_PlowSoils::QMAction_PlowSoils(AreaData* record, const char* actionType, const char* method)
    : QMAction(record, actionType, method)
{
    addPlot(*this, record);
}

QMAction_PlowSoilsOp::QMAction_PlowSoilsOp(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "plow_soils_op")
{
    addPlot(*this, record);
}

QMAction_ToggleAutomation::QMAction_ToggleAutomation(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "toggle_automation")
{
    addObject(*this, record);
}

QMAction_FinishSpendRpObj::QMAction_FinishSpendRpObj(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "finish_spend_rp_object")
{
    // Always present: without an object target_oid is 0, not left out.
    addParam("target_oid", objectIdOf(record));
}

QMAction_SpendRP::QMAction_SpendRP(AreaData* record, const char* actionType) : QMAction(record, actionType, "spend_rp")
{
    addParam("target_oid", objectIdOf(record));
}

QMAction_FinishInviteObj::QMAction_FinishInviteObj(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "finish_invite_object")
{
    addObject(*this, record);
}

QMAction_AddPlant::QMAction_AddPlant(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "add_plant")
{
    addItem(*this, "plant_id", record);
    addObject(*this, record);
}

QMAction_InstallIrrigation::QMAction_InstallIrrigation(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "install_irrigation")
{
    // All three parameters go even for a null record, with an oid of 0, unlike the kinds that use
    // addObject.
    addParam("oid", objectIdOf(record));
    addParam("water_pipe", sprinklerItem);
    addParam("is_gift", "0");
}

QMAction_PlowSeeds::QMAction_PlowSeeds(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "plow_seeds")
{
    addObject(*this, record);
}

QMAction_CollectProduct::QMAction_CollectProduct(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "collect_product")
{
    if (!record)
        return;
    addObject(*this, record);
    addParam("automatic", record->getOp());
    // Left out when the mode is zero, so its absence stands for that case and no "0" is ever sent.
    if (record->getCollectMode())
        addParam("collect_mode", "1");
}

QMAction_RemoveObj::QMAction_RemoveObj(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "remove_object")
{
    addObject(*this, record);
}

QMAction_QuickFinishProducing::QMAction_QuickFinishProducing(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "quick_finish_producing")
{
    addObject(*this, record);
}

QMAction_RemoveMapLimit::QMAction_RemoveMapLimit(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "remove_map_limit")
{
    addObject(*this, record);
}

QMAction_AddObject::QMAction_AddObject(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "add_object")
{
    // Sends object id, item id, position, flip and is_gift, just as QMAction_PutThrophy does under
    // another method.
    addNewObject(*this, record);
}

// The position is read as it is now and sent as the new one, so the record must have been moved or
// flipped before this action is made.
QMAction_MoveObject::QMAction_MoveObject(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "move_object")
{
    if (!record)
        return;
    addObject(*this, record);
    addParam("new_x", record->getPosX());
    addParam("new_y", record->getPosY());
    addFlip(*this, "flipped", record);
}

QMAction_FeedObject::QMAction_FeedObject(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "feed_object")
{
    addFood(*this, record);
}

QMAction_SelectRawMaterial::QMAction_SelectRawMaterial(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "select_raw_material")
{
    addFood(*this, record);
}

QMAction_WaterTree::QMAction_WaterTree(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "water_tree")
{
    addObject(*this, record);
}

QMAction_Fertilize::QMAction_Fertilize(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "fertilize")
{
    addObject(*this, record);
}

QMAction_Pollinate::QMAction_Pollinate(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "pollinate")
{
    addObject(*this, record);
}

QMAction_AddAnimal::QMAction_AddAnimal(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "add_animal")
{
    addObject(*this, record);
    // Added without looking at the record, so it goes even when addObject has added nothing.
    addParam("is_gift", "0");
}

QMAction_CheckLevel::QMAction_CheckLevel(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "check_level")
{
    if (record)
        addParam("level", record->getIntValue("level"));
}

QMAction_ResetStartTime::QMAction_ResetStartTime(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "resetItemStartTime")
{
    addObject(*this, record);
}

QMAction_PutThrophy::QMAction_PutThrophy(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "farmBeautyPutTrophy")
{
    addNewObject(*this, record);
}

// Sends the same as a plot plus the flip, but this method calls the item "itemid" where addPlot
// says "id", so the helpers are called one by one.
QMAction_PlantRareSeeds::QMAction_PlantRareSeeds(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "plantRareSeeds")
{
    addObject(*this, record);
    addItem(*this, "itemid", record);
    addPlace(*this, record);
    addFlip(*this, "flip", record);
}
