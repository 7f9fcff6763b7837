/*
 * Turns the name of a method into the action object that stands for it. A method of the farm is
 * looked up in a table of small factory functions that share one signature, and an unlisted one
 * becomes a plain QMAction. An action that carries a web request is made directly, without the
 * table.
 */
#include "Game/Session/GameState/QMActionKinds.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Library/Util/CStringHelper.h"

#include <map>
#include <string_view>

namespace
{
using Make = QMAction* (*)(AreaData*, const char* actionType, const char* method);

// Drops the method's name, for kinds that are built from record and type alone. The unnamed
// parameter keeps the signature equal to Make, so that the function fits into the table.
template <class Kind> QMAction* make(AreaData* record, const char* actionType, const char*)
{
    return new Kind(record, actionType);
}

// Passes the method's name on. QMAction_PlowSoils needs this because it is listed under two names.
template <class Kind> QMAction* makeNamed(AreaData* record, const char* actionType, const char* method)
{
    return new Kind(record, actionType, method);
}

const std::map<std::string_view, Make>& getKinds()
{
    // Built on the first call and only read afterwards. The keys are views of string literals,
    // which last as long as the program; a view of a temporary string would dangle here.
    static const std::map<std::string_view, Make> kinds = {
        {"plow_soils", makeNamed<QMAction_PlowSoils>},
        {"plow_water_soil", makeNamed<QMAction_PlowSoils>},
        {"plow_soils_op", make<QMAction_PlowSoilsOp>},
        {"toggle_automation", make<QMAction_ToggleAutomation>},
        {"finish_spend_rp_object", make<QMAction_FinishSpendRpObj>},
        {"spend_rp", make<QMAction_SpendRP>},
        {"finish_invite_object", make<QMAction_FinishInviteObj>},
        {"add_plant", make<QMAction_AddPlant>},
        {"install_irrigation", make<QMAction_InstallIrrigation>},
        {"plow_seeds", make<QMAction_PlowSeeds>},
        {"collect_product", make<QMAction_CollectProduct>},
        {"remove_object", make<QMAction_RemoveObj>},
        {"quick_finish_producing", make<QMAction_QuickFinishProducing>},
        {"remove_map_limit", make<QMAction_RemoveMapLimit>},
        {"add_object", make<QMAction_AddObject>},
        {"move_object", make<QMAction_MoveObject>},
        {"feed_object", make<QMAction_FeedObject>},
        {"select_raw_material", make<QMAction_SelectRawMaterial>},
        {"water_tree", make<QMAction_WaterTree>},
        {"fertilize", make<QMAction_Fertilize>},
        {"pollinate", make<QMAction_Pollinate>},
        {"add_animal", make<QMAction_AddAnimal>},
        {"check_level", make<QMAction_CheckLevel>},
        {"resetItemStartTime", make<QMAction_ResetStartTime>},
        {"farmBeautyPutTrophy", make<QMAction_PutThrophy>},
        {"plantRareSeeds", make<QMAction_PlantRareSeeds>},
    };
    return kinds;
}
}

QMAction* QMGameStateManager::createAction(AreaData* record, const char* actionType, const char* method)
{
    // Has to come before the lookup, since a string_view must not be made from a null pointer.
    if (Zentik::CStringHelper::isNullOrEmpty(actionType) || Zentik::CStringHelper::isNullOrEmpty(method))
        return nullptr;
    const auto kind = getKinds().find(method);
    // An unlisted method is no error: the plain QMAction gets its name. So "add_plant" gives a
    // QMAction_AddPlant, and a name without an entry gives a QMAction.
    return (kind == getKinds().end() ? makeNamed<QMAction> : kind->second)(record, actionType, method);
}

QMAction* QMGameStateManager::createAction(CWebService* request)
{
    return new QMAction(request);
}
