/*
 * Connects the machine in a combined base with the plug-ins in the same base. A changed part
 * enters at updateComponentAfterChangeCombine, which forms pairs of machine and plug-in and hands
 * each to updatePlugIn. An attached theme plug-in may also start a download, which
 * m_themeDownloads ties to its base until a callback leads to showTheme. Parts are looked up anew
 * by base and slot at each step, so no pointer to one is kept while a download runs.
 */
#include "Game/Objects/CombinedBases/CombineController.h"

#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/AreaBaseManager.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/MachinePlugInTipsLayer.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Objects/NewMachines/NewMachineByproductPlugIn.h"
#include "Game/Objects/NewMachines/NewMachineCapacityPlugIn.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Panel/CNodeQueueManager.h"

#include <algorithm>

namespace
{
// Visited when the machine itself changes. The machine's slot is left out, as it is the other half
// of each pair.
constexpr int plugInSlots[] = {SuperMachineSlotCapacity, SuperMachineSlotInputOutput, SuperMachineSlotTheme,
                               SuperMachineSlotByProduct};
}

// Gives null if the base has no record, the slot is empty, the object isn't there or it is of
// another class. An emptied slot yields -1 and a missing record 0, and both fail the test for a
// positive id.
template <class Part> Part* CombineController::findPart(int baseOid, int slot)
{
    const CombineData* const record = getCombineData(baseOid);
    const int part = record ? record->getItemInSlot(slot) : 0;
    // Bases stand at home, also while the player is on the island: there, another object has the number.
    AreaBaseManager* const objects = AreaBaseManager::sharedInstance(SceneTypeDefault);
    return part > 0 ? dynamic_cast<Part*>(objects->getAreaBaseWithoutCreating(part)) : nullptr;
}

// Machine and plug-ins work together

void CombineController::updatePlugIn(int baseOid, NewMachine* machine, AreaBase* part, int slot, bool attached)
{
    // The machine hears of every part that gets here, also of one that is no NewMachinePlugIn;
    // only the steps after the cast need that class.
    machine->updateMachineAfterCombine(slot, part->getId(), part->getObjectId(), attached);
    auto* const plugIn = dynamic_cast<NewMachinePlugIn*>(part);
    if (!plugIn)
        return;
    plugIn->updatePlugInWithMachine(machine, attached);
    // Detaching needs no files. The result is ignored: a plug-in without a theme simply starts no
    // download.
    if (attached && slot == SuperMachineSlotTheme)
        checkThemeRes(baseOid, machine->getId(), plugIn->getId());
}

void CombineController::updateComponentAfterChangeCombine(int baseOid, AreaBase* part, int slot, bool attached)
{
    if (!part)
        return;
    // A new or leaving machine concerns all plug-ins already in the base: with capacity and theme
    // filled, updatePlugIn runs twice. If the part is no NewMachine, the loop finds nothing to do.
    if (slot == SuperMachineSlotMachine)
    {
        auto* const machine = dynamic_cast<NewMachine*>(part);
        for (const int each : plugInSlots)
            if (auto* const plugIn = machine ? findPart<NewMachinePlugIn>(baseOid, each) : nullptr)
                updatePlugIn(baseOid, machine, plugIn, each, attached);
        return;
    }
    // Configurations go by item id, so the placed base is needed to get there from its object id.
    const AreaBase* const base = CGameMapHelper::getAreaByObjId(baseOid);
    const CombineConfig* const config = base ? getCombineConfig(base->getId()) : nullptr;
    // A plug-in that comes before the machine is passed over here. It gets its turn when the
    // machine is attached, since that visits the plug-in slots.
    auto* const machine = findPart<NewMachine>(baseOid, SuperMachineSlotMachine);
    if (machine && config && config->isSuperMachine())
        updatePlugIn(baseOid, machine, part, slot, attached);
}

// Replays the attaching of the machine, so its plug-ins take effect again and a theme is requested
// again. The record only has to exist; the parts are found through the base's id. Without a
// machine nothing happens.
void CombineController::updateSuperMachine(int baseOid, CombineData* record)
{
    if (record)
        updateComponentAfterChangeCombine(baseOid, findPart<NewMachine>(baseOid, SuperMachineSlotMachine),
                                          SuperMachineSlotMachine, true);
}

void CombineController::updateAddQueuePlugInInput(int baseOid, int machineOid)
{
    if (auto* const plugIn = findPart<NewMachineCapacityPlugIn>(baseOid, SuperMachineSlotCapacity))
        plugIn->updateInput(machineOid);
}

void CombineController::updateAddQueuePlugInOutput(int baseOid, int machineOid)
{
    if (auto* const plugIn = findPart<NewMachineCapacityPlugIn>(baseOid, SuperMachineSlotCapacity))
        plugIn->updateOutput(machineOid);
}

// The plug-in in the slot must still be the one the caller means. After an exchange the ids differ
// and the call has no effect.
void CombineController::updateByProductPlugInOutput(int baseOid, int machineOid, int plugInOid)
{
    auto* const plugIn = findPart<NewMachineByproductPlugIn>(baseOid, SuperMachineSlotByProduct);
    if (plugIn && plugIn->getObjectId() == plugInOid)
        plugIn->updateOutput(machineOid);
}

bool CombineController::isTherePlugInOnMachine(int machineOid, int plugInItemId)
{
    // Slots hold object ids but the question is about an item id, so each part is resolved first.
    // A machine without a record gets an empty map, and the answer is false.
    const CombineData* const record = getCombineDataByComponentOid(machineOid);
    const std::map<int, int> slots = record ? record->getSlotMap() : std::map<int, int>();
    return std::any_of(slots.begin(), slots.end(),
                       [plugInItemId](const auto& slot)
                       {
                           const AreaBase* const part = CGameMapHelper::getAreaByObjId(slot.second);
                           return part && part->getId() == plugInItemId;
                       });
}

// A machine in another look

bool CombineController::checkThemeRes(int baseOid, int machineItemId, int plugInItemId)
{
    const std::string theme = getThemeName(plugInItemId);
    if (theme.empty())
        return false;
    CQMResourceManager* const resources = getApp()->getResourceManager();
    // The look of a neighbour's machine has its own files, so the choice depends on whose farm is
    // shown.
    Zentik::CRemoteResource* const files =
        GlobalData::instance()->isMyFarm()
            ? resources->getResourceForThemeMapObject(machineItemId, theme.c_str())
            : resources->getResourceForThemeNeighborMapObject(machineItemId, theme.c_str());
    if (!files)
        return false;
    const auto download = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    // Entered before the start, because showTheme ignores a manager it can't find here, even if
    // the answer came during startProcess.
    m_themeDownloads[download] = baseOid;
    download->startProcess(this, files);
    // True means that a download was started, not that the theme is visible.
    return true;
}

void CombineController::showTheme(CResourceDownloadManager* manager, bool loaded)
{
    const auto found = m_themeDownloads.find(engine::Ref<CResourceDownloadManager>(manager));
    if (found == m_themeDownloads.end())
        return;
    const int baseOid = found->second;
    // The base's id is copied before the iterator becomes invalid. With the entry gone, a second
    // answer from this manager is ignored.
    m_themeDownloads.erase(found);
    const AreaBase* const plugIn = findPart<AreaBase>(baseOid, SuperMachineSlotTheme);
    auto* const machine = findPart<NewMachine>(baseOid, SuperMachineSlotMachine);
    // Either part may have left during the download. Without the plug-in the machine gets false
    // and no name, even if the files arrived.
    if (machine)
        machine->updateLoadingIcon(loaded && plugIn, plugIn ? getThemeName(plugIn->getId()).c_str() : nullptr);
}

void CombineController::zipDownloadSuccess(CResourceDownloadManager* manager)
{
    showTheme(manager, true);
}

void CombineController::zipDownloadFailure(CResourceDownloadManager* manager)
{
    showTheme(manager, false);
}

// What a new part does

void CombineController::showMachinePlugInTipsLayer(AreaBase* base, AreaBase* part)
{
    constexpr int level = 10;
    if (!m_showsPlugInTip || !base || !part || !base->m_areaData->isVariSizeCombinableBase())
        return;
    // A machine brings up the tips of the plug-ins already waiting for it, the theme excepted. A
    // plug-in brings up just its own, whichever slot it is for.
    std::vector<const AreaBase*> plugIns;
    if (dynamic_cast<NewMachine*>(part))
        for (const int slot : {SuperMachineSlotByProduct, SuperMachineSlotCapacity, SuperMachineSlotInputOutput})
            plugIns.push_back(getComponentAreaAtSlot(base, slot));
    else if (dynamic_cast<NewMachinePlugIn*>(part))
        plugIns.push_back(part);
    // Empty slots and items unknown to create() give null and queue nothing.
    for (const AreaBase* const plugIn : plugIns)
        if (MachinePlugInTipsLayer* const tip = plugIn ? MachinePlugInTipsLayer::create(plugIn->getId()) : nullptr)
            controllers()->getNodeQueueManager()->pushNodeToQueue(tip, level);
}
