/*
 * Passes a cast on to the server, the event listeners, the barn and the script. The functions
 * share no state, so the order of the calls is up to the controller or view that casts.
 */
#include "Game/Progress/Skills/Cast/SkillReport.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"

void saveCast(int skill, std::initializer_list<std::pair<const char*, std::string>> parameters)
{
    engine::Dictionary* const texts = actionParameters(parameters);
    texts->setObject(engine::String::create(std::to_string(skill)), "skill_id");
    saveFarmAction("castSkill", texts);
}

void emitCast(int skill)
{
    getApp()->getEventCenter()->sigGameEvent(QMEvent("castSkill", std::to_string(skill)));
}

// The goods go in before the event, so a listener that looks into the barn finds them there. A
// producer with id 12 is reported as "producerId:12".
void giveGoods(int productId, int count, const AreaBase& producer)
{
    controllers()->getLabBarnController()->addItemsToAllBarn(productId, count, true);
    const std::string properties = "producerId:" + std::to_string(producer.getId());
    getApp()->getEventCenter()->sigGameEvent(
        QMEvent("collect_product", std::to_string(productId), count, properties.c_str()));
}

void postCastAt(int skill, AreaBase& target)
{
    // The script gets whole numbers: the cast cuts the fraction off, so 120.8 becomes 120.
    const engine::Point place = target.getAnimationPosition();
    SkillManager::sharedInstance()->postSkillEvent(skill, SkillStatusCast, static_cast<int>(place.x),
                                                   static_cast<int>(place.y), 0);
}
