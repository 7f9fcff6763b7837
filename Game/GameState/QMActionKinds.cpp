/*
 * Defines a class for each kind of action on the farm. The constructors pass the record and the
 * action type on to QMAction unchanged and add the method name, so choosing a class means choosing
 * the method. That name is fixed in each class but the first. The bodies after the base call are
 * NOT_BUILT_YET alone.
 */
#include "Game/GameState/QMActionKinds.h"

#include "Engine/Platform/NotBuiltYet.h"

// The one kind whose method name comes from the caller, so a wrong text here isn't caught by the
// choice of class.
QMAction_PlowSoils::QMAction_PlowSoils(AreaData* record, const char* actionType, const char* method)
    : QMAction(record, actionType, method)
{
    NOT_BUILT_YET;
}

// A class of its own with a fixed name, although the class above could be given "plow_soils_op" as
// its method too.
QMAction_PlowSoilsOp::QMAction_PlowSoilsOp(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "plow_soils_op")
{
    NOT_BUILT_YET;
}

QMAction_ToggleAutomation::QMAction_ToggleAutomation(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "toggle_automation")
{
    NOT_BUILT_YET;
}

// Not to be confused with the next kind: this one goes by "finish_spend_rp_object", that one by
// plain "spend_rp".
QMAction_FinishSpendRpObj::QMAction_FinishSpendRpObj(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "finish_spend_rp_object")
{
    NOT_BUILT_YET;
}

QMAction_SpendRP::QMAction_SpendRP(AreaData* record, const char* actionType) : QMAction(record, actionType, "spend_rp")
{
    NOT_BUILT_YET;
}

QMAction_FinishInviteObj::QMAction_FinishInviteObj(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "finish_invite_object")
{
    NOT_BUILT_YET;
}

// For example, a record with the action type "objects" reaches QMAction as (record, "objects",
// "add_plant").
QMAction_AddPlant::QMAction_AddPlant(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "add_plant")
{
    NOT_BUILT_YET;
}

QMAction_InstallIrrigation::QMAction_InstallIrrigation(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "install_irrigation")
{
    NOT_BUILT_YET;
}

QMAction_PlowSeeds::QMAction_PlowSeeds(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "plow_seeds")
{
    NOT_BUILT_YET;
}

QMAction_CollectProduct::QMAction_CollectProduct(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "collect_product")
{
    NOT_BUILT_YET;
}

// The class name is shortened but the text isn't: it ends in "object", as in "add_object" and
// "move_object".
QMAction_RemoveObj::QMAction_RemoveObj(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "remove_object")
{
    NOT_BUILT_YET;
}

QMAction_QuickFinishProducing::QMAction_QuickFinishProducing(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "quick_finish_producing")
{
    NOT_BUILT_YET;
}

QMAction_RemoveMapLimit::QMAction_RemoveMapLimit(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "remove_map_limit")
{
    NOT_BUILT_YET;
}

QMAction_AddObject::QMAction_AddObject(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "add_object")
{
    NOT_BUILT_YET;
}

QMAction_MoveObject::QMAction_MoveObject(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "move_object")
{
    NOT_BUILT_YET;
}

QMAction_FeedObject::QMAction_FeedObject(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "feed_object")
{
    NOT_BUILT_YET;
}

QMAction_SelectRawMaterial::QMAction_SelectRawMaterial(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "select_raw_material")
{
    NOT_BUILT_YET;
}

QMAction_WaterTree::QMAction_WaterTree(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "water_tree")
{
    NOT_BUILT_YET;
}

QMAction_Fertilize::QMAction_Fertilize(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "fertilize")
{
    NOT_BUILT_YET;
}

QMAction_Pollinate::QMAction_Pollinate(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "pollinate")
{
    NOT_BUILT_YET;
}

QMAction_AddAnimal::QMAction_AddAnimal(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "add_animal")
{
    NOT_BUILT_YET;
}

QMAction_CheckLevel::QMAction_CheckLevel(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "check_level")
{
    NOT_BUILT_YET;
}

// From here on the method names are written in camel case, unlike those with underscores above.
// They are plain texts, so the compiler won't notice a changed letter.
QMAction_ResetStartTime::QMAction_ResetStartTime(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "resetItemStartTime")
{
    NOT_BUILT_YET;
}

// The method text is spelled differently from the class, so a search for one doesn't find the
// other.
QMAction_PutThrophy::QMAction_PutThrophy(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "farmBeautyPutTrophy")
{
    NOT_BUILT_YET;
}

QMAction_PlantRareSeeds::QMAction_PlantRareSeeds(AreaData* record, const char* actionType)
    : QMAction(record, actionType, "plantRareSeeds")
{
    NOT_BUILT_YET;
}
