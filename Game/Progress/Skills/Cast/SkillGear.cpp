/*
 * Lets the player tap a machine, asks the server what the skill brings from it and shows the
 * goods. A tap sends the request and starts a flash over the machine, and the goods appear once
 * both are done, whichever comes last: m_mayCollect stands for the flash and m_isAnswered for the
 * server. The goods are handed over as soon as the answer arrives, and collectProducts just shows
 * them. One kind or none ends the skill at once, while several are followed by a Lua call with the
 * statistics.
 */
#include "Game/Progress/Skills/Cast/SkillGear.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/Localized.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Progress/Skills/Cast/ProducerProduct.h"
#include "Game/Progress/Skills/Cast/SkillControllerBase.h"
#include "Game/Progress/Skills/Cast/SkillGearRequest.h"
#include "Game/Progress/Skills/Cast/SkillReport.h"
#include "Game/Progress/Skills/Effect/SkillOutOfNowhereEffect.h"
#include "Game/Progress/Skills/Effect/SkillPostEffect.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Tip/TipUiUtils.h"

#include <algorithm>
#include <cstdlib>
#include <utility>

namespace
{
/// In the middle of the machine's picture, so many times as wide.
void showOver(AreaBase& machine, engine::Node* effect, float width)
{
    const engine::Size size = machine.m_baseSprite->getContentSize();
    // A picture 200 wide and an effect 100 wide give a scale of 2.6 for a width of 1.3. Place and
    // scale are in the picture's own space, since the effect becomes its child.
    effect->setScale(width * size.width / effect->getContentSize().width);
    effect->setAnchorPoint({0.5f, 0.5f});
    effect->setPosition(size.width / 2, size.height / 2);
    machine.m_baseSprite->addChild(effect, BIG_ZORDER);
}
}

SkillGear* SkillGear::create(AreaBase* machine, SkillControllerBase* controller)
{
    return engine::make<SkillGear>(machine, controller);
}

bool SkillGear::init(AreaBase* machine, SkillControllerBase* controller)
{
    return SkillViewBase::init(SkillIdOutOfNowhere, machine, controller);
}

int SkillGear::getProductId()
{
    return getProducerProduct(m_target);
}

// The player chooses the machine

bool SkillGear::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_moved = false;
    // The controller turns invalid once a request is out, so a further tap can't send another.
    return m_controller && m_controller->getValid() && m_target && m_target->isTouched(touch);
}

void SkillGear::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_moved = true;
}

void SkillGear::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // The blacklist check stands last because it needs both the target and the controller and may
    // open an alert, which a drag or a miss mustn't do.
    if (m_moved || !m_target || !m_target->isTouched(touch) || !m_controller || isInBlackListAndValid())
        return;
    if (m_controller->getStatus() == SkillStatusIdle)
        tryPlayMachineSkill();
}

bool SkillGear::isInBlackListAndValid()
{
    std::vector<int> refused;
    // The ids are compared with the machine's product, not with the machine itself.
    m_controller->getOutputData().getBlackIds(refused);
    if (std::find(refused.begin(), refused.end(), getProductId()) == refused.end())
        return false;
    QMAlertWindow::Show(m_target->getObjectId(), Zentik::localized("skill_outofno_fail"), this, Zentik::localized("OK"),
                        Zentik::localized("cancel"));
    return true;
}

void SkillGear::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index != AlertButtonOk || !window)
        return;
    SkillManager* const skills = SkillManager::sharedInstance();
    skills->cancelRunningSkill();
    skills->postSkillEvent(SkillIdOutOfNowhere, SkillStatusLeft, 0, 0, 0);
}

void SkillGear::tryPlayMachineSkill()
{
    m_controller->onSkillViewEvent(this, SkillViewEventChosen);
    auto* const request = new SkillGearRequest(m_target->getObjectId());
    const int passiveSkill = SkillManager::sharedInstance()->getPassiveSkillId(SkillIdOutOfNowhere, m_target->getId());
    request->addEntry("rare_seed_skill_id", std::to_string(passiveSkill).c_str());
    request->addEntry("product_id", std::to_string(getProductId()).c_str());
    request->addEntry("skill_id", std::to_string(SkillIdOutOfNowhere).c_str());
    request->setSkillGear(this);
    QMGameStateController::instance()->syncWebService(request);
    m_controller->setValid(false);
    getApp()->getAudioService()->playEffect("gold_finger_instant_production.mp3");
    runAnimation();
}

// The goods show themselves once both the flash has ended and the server has answered

void SkillGear::runAnimation()
{
    constexpr float width = 1.3f;
    SkillPostEffect* const flash = SkillPostEffect::create(this);
    // Without a flash nothing would report its end, so the goods may then come as soon as the
    // server has answered.
    m_mayCollect = !flash || !m_target || !m_target->m_baseSprite;
    if (!m_mayCollect)
        showOver(*m_target, flash, width);
}

void SkillGear::stopEffect(SkillEffectTag tag)
{
    // The end of the flash arrives as a call to stop its effect. It clears the way for the goods
    // and shows them if the answer is already in; otherwise getGotResponds does so later.
    if (tag != SkillEffectTagPostEffect)
        return SkillViewBase::stopEffect(tag);
    m_mayCollect = true;
    if (m_isAnswered)
        collectProducts();
}

void SkillGear::getGotResponds(Zentik::IDataObject* answer)
{
    constexpr int tipZ = 99999;
    Zentik::IDataObject* const data = answer ? answer->getObject("data") : nullptr;
    for (const auto [itemId, count] : Zentik::DataMembers(data ? data->getObject("data") : nullptr))
        m_gotItems[std::atoi(itemId)] = count->tryGetInt32();
    for (const auto& [itemId, count] : m_gotItems)
    {
        // Comes before the stage is checked, so the goods in the answer are handed over even if
        // the view has left it by then.
        giveGoods(itemId, count, *m_target);
        if (isRareSeedsPlant(GlobalData::instance()->getStoreData(itemId)))
            SkillManager::sharedInstance()->onGotRareSeedsForSkillUpgrade(itemId, count);
    }
    const std::string error = answer ? answer->getString("error", "") : "";
    if (!error.empty())
    {
        if (!isOnStage())
            return;
        if (TipUiUtils* const tip = TipUiUtils::getTip(error.c_str()))
            GameScene::sharedInstance()->addChild(tip, tipZ);
        return onFailed(true);
    }
    emitCast(m_skillId);
    m_isAnswered = true;
    if (m_mayCollect && isOnStage())
        collectProducts();
}

void SkillGear::onFailed(bool isRefused)
{
    if (!isOnStage())
        return;
    if (isRefused)
        SkillManager::sharedInstance()->cancelRunningSkill();
    else
        waitToExit();
}

void SkillGear::collectProducts()
{
    constexpr float secondsForKind = 0.2f;
    const std::map<int, int> goods = std::exchange(m_gotItems, {});
    if (!goods.empty())
    {
        SkillOutOfNowhereEffect* const burst = SkillOutOfNowhereEffect::create();
        if (burst && m_target->m_baseSprite)
            showOver(*m_target, burst, 1);
        const int productId = getProductId();
        for (const auto& [itemId, count] : goods)
            showGoods(itemId, count, itemId == productId);
        // The statistics hold pairs of id and count and then the machine's product: 2 of item 5
        // and 1 of item 9 from a machine that makes 5 give 5, 2, 9, 1, 5.
        m_statistics.emplace_back(productId);
    }
    if (goods.size() < 2)
    {
        // dropSkill may let go of this view while stop still has to be called on it, so the
        // reference keeps it alive.
        const engine::Ref<SkillGear> self(this);
        SkillManager::sharedInstance()->dropSkill(m_controller);
        return stop();
    }
    m_target->scheduleCollectSkillProducts();
    // Three kinds get 3 * 0.2 = 0.6 seconds before the statistics come up.
    scheduleOnce({this, &SkillGear::settle}, static_cast<float>(goods.size()) * secondsForKind);
}

void SkillGear::showGoods(int itemId, int count, bool isProduct)
{
    m_statistics.emplace_back(itemId);
    m_statistics.emplace_back(count);
    // The machine's own product flies off at once; other kinds are added to its skill products,
    // which collectProducts then schedules for collecting.
    if (isProduct)
        m_target->flyToAllBarn(itemId, count, false, 0);
    else
        m_target->getSkillProducts()[itemId] += count;
}

void SkillGear::settle(float)
{
    callSettle();
}

void SkillGear::callSettle()
{
    // waitToExit may release the view, and m_statistics is still read after it.
    const engine::Ref<SkillGear> self(this);
    waitToExit();
    CLuaHelper::executeGlobalFunction("rare_seeds/RareSeedsStatistic.lua",
                                      "createRareSeedsStatisticLayerBySingleParams", m_statistics);
}
