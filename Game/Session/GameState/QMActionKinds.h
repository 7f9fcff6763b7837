#pragma once

#include "Game/Session/GameState/QMAction.h"

// What the player did with an object. Each kind knows its method and takes its parameters from the object's record.

/// A plot was made, on land or water; both have their own method.
class QMAction_PlowSoils : public QMAction
{
public:
    QMAction_PlowSoils(AreaData* record, const char* actionType, const char* method);
};

/// A plot was made by automation.
class QMAction_PlowSoilsOp : public QMAction
{
public:
    QMAction_PlowSoilsOp(AreaData* record, const char* actionType);
};

/// Automation was switched on or off.
class QMAction_ToggleAutomation : public QMAction
{
public:
    QMAction_ToggleAutomation(AreaData* record, const char* actionType);
};

/// Premium currency finished an object.
class QMAction_FinishSpendRpObj : public QMAction
{
public:
    QMAction_FinishSpendRpObj(AreaData* record, const char* actionType);
};

/// Premium currency was spent on an object, or on none.
class QMAction_SpendRP : public QMAction
{
public:
    QMAction_SpendRP(AreaData* record, const char* actionType);
};

/// Invited friends finished an object.
class QMAction_FinishInviteObj : public QMAction
{
public:
    QMAction_FinishInviteObj(AreaData* record, const char* actionType);
};

/// A seed was planted.
class QMAction_AddPlant : public QMAction
{
public:
    QMAction_AddPlant(AreaData* record, const char* actionType);
};

/// A sprinkler was put on a plot.
class QMAction_InstallIrrigation : public QMAction
{
public:
    QMAction_InstallIrrigation(AreaData* record, const char* actionType);
};

/// A plot was cleared.
class QMAction_PlowSeeds : public QMAction
{
public:
    QMAction_PlowSeeds(AreaData* record, const char* actionType);
};

/// A product was collected.
class QMAction_CollectProduct : public QMAction
{
public:
    QMAction_CollectProduct(AreaData* record, const char* actionType);
};

/// An object was removed.
class QMAction_RemoveObj : public QMAction
{
public:
    QMAction_RemoveObj(AreaData* record, const char* actionType);
};

/// A production was finished at once.
class QMAction_QuickFinishProducing : public QMAction
{
public:
    QMAction_QuickFinishProducing(AreaData* record, const char* actionType);
};

/// An obstacle on the map was removed.
class QMAction_RemoveMapLimit : public QMAction
{
public:
    QMAction_RemoveMapLimit(AreaData* record, const char* actionType);
};

/// An object was bought and placed.
class QMAction_AddObject : public QMAction
{
public:
    QMAction_AddObject(AreaData* record, const char* actionType);
};

/// An object was moved or flipped.
class QMAction_MoveObject : public QMAction
{
public:
    QMAction_MoveObject(AreaData* record, const char* actionType);
};

/// An animal or a machine was fed.
class QMAction_FeedObject : public QMAction
{
public:
    QMAction_FeedObject(AreaData* record, const char* actionType);
};

/// A machine's material was chosen.
class QMAction_SelectRawMaterial : public QMAction
{
public:
    QMAction_SelectRawMaterial(AreaData* record, const char* actionType);
};

/// A tree was watered.
class QMAction_WaterTree : public QMAction
{
public:
    QMAction_WaterTree(AreaData* record, const char* actionType);
};

/// A plant was fertilized.
class QMAction_Fertilize : public QMAction
{
public:
    QMAction_Fertilize(AreaData* record, const char* actionType);
};

/// Bees went to a plant.
class QMAction_Pollinate : public QMAction
{
public:
    QMAction_Pollinate(AreaData* record, const char* actionType);
};

/// An animal moved in.
class QMAction_AddAnimal : public QMAction
{
public:
    QMAction_AddAnimal(AreaData* record, const char* actionType);
};

/// The server shall check the level.
class QMAction_CheckLevel : public QMAction
{
public:
    QMAction_CheckLevel(AreaData* record, const char* actionType);
};

/// A growth or production began anew.
class QMAction_ResetStartTime : public QMAction
{
public:
    QMAction_ResetStartTime(AreaData* record, const char* actionType);
};

/// A trophy of the farm contest was placed.
class QMAction_PutThrophy : public QMAction
{
public:
    QMAction_PutThrophy(AreaData* record, const char* actionType);
};

/// A rare seed was planted.
class QMAction_PlantRareSeeds : public QMAction
{
public:
    QMAction_PlantRareSeeds(AreaData* record, const char* actionType);
};
