/*
 * Sends a swarm from a chosen hive to ripe crops. init() stops the hives' own bees and gives every
 * hive it finds a view; the destructor sets those bees to work again. The choice arrives in
 * onSkillViewEvent, which reserves crops, starts the flight, saves the action and gives the goods
 * without waiting for the flight to end. A flag on each reserved plant keeps it from being picked
 * twice.
 */
#include "Game/Progress/Skills/Cast/SkillBeeController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/Plants/BeesSprite.h"
#include "Game/Objects/Plants/Plant.h"
#include "Game/Progress/Skills/Cast/ProducerProduct.h"
#include "Game/Progress/Skills/Cast/SkillBeeView.h"
#include "Game/Progress/Skills/Cast/SkillReport.h"
#include "Game/Progress/Skills/Effect/ClickAnimation.h"
#include "Game/Progress/Skills/Effect/SkillEffectBeeFly.h"
#include "Game/Session/GameState/ActionParameters.h"

namespace
{
constexpr int crop = 4;

/// Null when no bees can be sent there.
Plant* findFlower(AreaBase* object)
{
    // The id is compared before the cast, so a Plant with another id is no target. Plants already
    // pollinated or reserved drop out before their growth is worked out.
    auto* const plant = object->getId() == crop ? dynamic_cast<Plant*>(object) : nullptr;
    if (!plant || plant->m_areaData->getPollinated() || plant->m_bBeeTargeted)
        return nullptr;
    // The question brings the growth up to date.
    plant->remainingProcessingTimeInPercentage();
    return plant->isMatured() ? plant : nullptr;
}
}

SkillBeeController* SkillBeeController::create(engine::Dictionary* output)
{
    return engine::make<SkillBeeController>(output);
}

SkillBeeController::SkillBeeController() = default;

SkillBeeController::~SkillBeeController()
{
    // The list holds references, so the hives still exist here, but their bees are asked for anew
    // because a hive may have none by now.
    for (const auto& hive : m_stoppedHives)
        if (BeesSprite* const bees = hive->getBees())
            bees->resumeWork();
}

bool SkillBeeController::init(engine::Dictionary* output)
{
    static const std::vector<int> hiveItems{45, 47, 100117, 500035, 500095, 500152};
    std::vector<AreaBase*> hives;
    SkillControllerBase::init(output);
    CGameMapHelper::getAreasByIds(hiveItems, hives);
    for (AreaBase* const object : hives)
    {
        auto* const hive = dynamic_cast<MakerUI*>(object);
        // Only hives whose bees were stopped enter the list, so the destructor resumes no others.
        // A hive without bees still gets a view and can be chosen.
        if (BeesSprite* const bees = hive ? hive->getBees() : nullptr)
        {
            bees->cancelStop();
            m_stoppedHives.emplace_back(hive);
        }
        addView(SkillBeeView::create(SkillIdBees, object, this), 1);
    }
    m_skillId = SkillIdBees;
    return true;
}

void SkillBeeController::onSkillViewEvent(SkillViewBase* view, SkillViewEvent event)
{
    auto* const beeView = dynamic_cast<SkillBeeView*>(view);
    if (!beeView || event != SkillViewEventChosen || m_status != SkillStatusIdle)
        return;
    keepOnly(view);
    auto* const hive = dynamic_cast<MakerUI*>(view->getTarget());
    const std::vector<AreaBase*> crops = reserveCrops(m_outputData.getValue());
    if (!hive || crops.empty())
        return;

    // Honey and goods follow the crops found, not the number the skill offers: with a value of 10
    // and 6 ripe plants, both are 6.
    const int count = static_cast<int>(crops.size());
    // Has to be set before the effect starts, because the view reads it when the bees are back.
    beeView->setHoneyCount(count);
    view->playEffect(SkillEffectBeeFly::create(hive, m_outputData.getValue(), crops), 0);
    runClickAnimation(hive);
    postCastAt(m_skillId, *hive);
    // From here on the idle test above turns away every further choice, so the goods are given
    // once.
    m_status = SkillStatusCast;
    save(*hive, crops);
    giveGoods(getProducerProduct(hive), count, *hive);
    emitCast(m_skillId);
}

std::vector<AreaBase*> SkillBeeController::reserveCrops(int count) const
{
    std::vector<AreaBase*> crops;
    const GameMap* const map = mapOnScreen();
    if (!map)
        return crops;
    for (AreaBase* const object : map->getObjects())
    {
        // Tested before each object, so a count of 0 reserves nothing. The size is cast to int to
        // keep the comparison signed; as unsigned, a count of -1 would become huge and reserve
        // every flower.
        if (static_cast<int>(crops.size()) >= count)
            break;
        if (Plant* const flower = findFlower(object))
        {
            // Set at once, so that findFlower() passes over this plant from now on. The method is
            // const for the controller, yet it changes the plants.
            flower->m_bBeeTargeted = true;
            crops.push_back(flower);
        }
    }
    return crops;
}

void SkillBeeController::save(const AreaBase& hive, const std::vector<AreaBase*>& crops) const
{
    engine::Array* const ids = engine::Array::create();
    for (const AreaBase* const flower : crops)
        ids->addObject(engine::String::create(std::to_string(flower->getObjectId())));
    engine::Dictionary* const parameters =
        actionParameters({{"skill_id", std::to_string(m_skillId)}, {"target_oid", std::to_string(hive.getObjectId())}});
    // The parameters above are pairs of strings, so the list of crop ids is added to the
    // dictionary separately.
    parameters->setObject(ids, "objects");
    saveFarmAction("castSkill", parameters);
}
