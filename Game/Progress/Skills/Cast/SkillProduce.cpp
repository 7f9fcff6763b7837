/*
 * Turns a tap on a producer into a row of its finished products. ccTouchEnded runs the checks,
 * tells the controller about the choice and starts the effects; a timer then leads to runPostAnim,
 * which puts an icon on each tray place and has collectCake take them in turn. The checks can end
 * the tap with an alert, and the one for a missing producer comes back through
 * clickedButtonAtIndex, which leads the player to the gift box or the shop and cancels the cast.
 */
#include "Game/Progress/Skills/Cast/SkillProduce.h"

#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Progress/Skills/Cast/ProducerProduct.h"
#include "Game/Progress/Skills/Cast/SkillControllerBase.h"
#include "Game/Progress/Skills/Effect/SkillSheets.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"

#include <algorithm>

using engine::CallFunction;
using engine::Node;
using engine::Parallel;
using engine::Point;
using engine::RotateBy;
using engine::ScaleTo;
using engine::Sequence;
using Zentik::localized;

namespace
{
StoreData* findItem(int itemId)
{
    return GlobalData::instance()->getStoreData(itemId);
}

// The length of this list is also the number of products, for getProductCount and for the icons in
// runPostAnim. A producer of any other class has no places, and so yields nothing to show.
std::vector<Point> getTrayPlaces(AreaBase* producer)
{
    if (auto* const machine = dynamic_cast<NewMachine*>(producer))
        return machine->getMachineOutputAreaScreenPos();
    if (auto* const maker = dynamic_cast<MakerUI*>(producer))
        return maker->getMachineOutputAreaScreenPos();
    return {};
}

std::vector<std::string> getMaterials(AreaBase* producer)
{
    if (const auto* const machine = dynamic_cast<NewMachine*>(producer))
        return machine->getCurrentInputMaterialIds();
    if (const auto* const maker = dynamic_cast<MakerUI*>(producer))
        return maker->getCurrentInputMaterialIds();
    return {};
}

/// The player could buy what makes the material, and has none.
bool isProducerMissing(int producerId, int gifts)
{
    constexpr int homeFarm = 1;
    StoreData* const producer = producerId > 0 ? findItem(producerId) : nullptr;
    // A producer that is unknown, belongs to another scene or has no such price does not count as
    // missing, so its material cannot cause a refusal.
    if (!producer || producer->getSceneMask() != homeFarm || producer->getRpPrice() <= 0)
        return false;
    GameMap* const map = mapOnScreen();
    const int onMap = map ? map->getInstancesCount(producer) : 0;
    const int inBarn = controllers()->getBarnController()->getProductCount(producerId);
    // Gifts are taken off the count on the map, so one that still waits in the gift box does not
    // count as owned: 1 on the map, 1 gift and none stored give 0, which is missing. One more in
    // the barn gives 1, which is not.
    return onMap - gifts + inBarn + TreeWarehouse::containsTree(producerId) <= 0;
}

Node* loadLayout(const char* file, engine::Object* owner, engine::AnimationManager** manager)
{
    return getApp()->getLayoutManager()->loadCCBILayout(findSkillFile(file).c_str(), owner, manager);
}
}

SkillProduce* SkillProduce::create(AreaBase* producer, SkillControllerBase* controller)
{
    return engine::make<SkillProduce>(SkillIdInstantProduce, producer, controller);
}

SkillProduce::~SkillProduce() = default;

bool SkillProduce::init(SkillId id, AreaBase* producer, SkillControllerBase* controller)
{
    // Read once and kept for the checks and the icons. A producer without a product makes init
    // fail, so it gets no view and cannot be chosen.
    m_productId = getProducerProduct(producer);
    if (m_productId <= 0)
        return false;
    return SkillViewBase::init(id, producer, controller);
}

void SkillProduce::onExit()
{
    // The managers report to their delegate when a sequence ends. Clearing it here keeps a
    // sequence that is still running from calling a view that has left.
    for (const auto& manager : {m_mainManager, m_apertureManager})
        if (manager)
            manager->setDelegate(nullptr);
    SkillViewBase::onExit();
}

int SkillProduce::getProductCount()
{
    return static_cast<int>(getTrayPlaces(m_target).size());
}

// The player chooses the producer

bool SkillProduce::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    m_moved = false;
    // A touch that starts elsewhere is not claimed, so its moves and its end do not come here.
    return m_target && m_target->isTouched(touch);
}

void SkillProduce::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_moved = true;
}

void SkillProduce::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // The order counts. The null checks come before the calls that use the target and the
    // controller, and isInBlackListAndValid reads the controller's output data. Both it and
    // isPartMissing open an alert when they refuse, and since the first refusal ends the chain, a
    // tap shows one alert at most.
    if (m_moved || !m_target || isPartMissing() || !m_target->isTouched(touch) || !m_controller ||
        isInBlackListAndValid() || m_controller->getStatus() != SkillStatusIdle)
        return;
    m_controller->onSkillViewEvent(this, SkillViewEventChosen);
    runMainAnim();
    addBarnIcon();
}

bool SkillProduce::isPartMissing()
{
    constexpr int alertZ = 20;
    // Parts matter for a NewMachine alone; any other producer leaves this null and passes as
    // needing none.
    const StoreData* const product = dynamic_cast<NewMachine*>(m_target.get()) ? findItem(m_productId) : nullptr;
    const int part = product ? product->getNeedAddOn() : -1;
    // A need of -1 means no part, and 0 refuses in every case. Any other value is the part that
    // has to be plugged into this very machine, so the same part on another machine does not help.
    if (part == -1 ||
        (part != 0 && controllers()->getCombineController()->isTherePlugInOnMachine(m_target->getObjectId(), part)))
        return false;
    GameScene* const farm = GameScene::sharedInstance();
    const char* const message =
        part == 0 ? "lab_use_skill_fast_black_list_never" : "lab_use_skill_fast_black_list_never_addon";
    farm->addChild(QMAlertWindow::create(localized(message), farm, localized("OK"), localized("cancel")), alertZ);
    return true;
}

// A place on the black list is not enough to refuse. One of the materials must also have a
// producer that the player lacks; the first such material decides the alert, and without one the
// tap goes on.
bool SkillProduce::isInBlackListAndValid()
{
    std::vector<int> refused;
    m_controller->getOutputData().getBlackIds(refused);
    if (std::find(refused.begin(), refused.end(), m_productId) == refused.end())
        return false;
    for (const std::string& materialId : getMaterials(m_target))
    {
        const StoreData* const material = findItem(std::atoi(materialId.c_str()));
        // An unknown material gives 0, which isProducerMissing never reports, so the loop goes on
        // to the next one.
        const int producerId = material ? material->getProducer() : 0;
        const int gifts = CGiftService::instance()->getGiftItemCountById(producerId, false);
        if (!isProducerMissing(producerId, gifts))
            continue;
        // Cannot be null here, since isProducerMissing has already found this item.
        const std::string name = findItem(producerId)->getName();
        const char* const message =
            gifts > 0
                ? getApp()->getLocalizationManager()->getStringWithString("skill_gold_finger_giftbox", name.c_str())
                : Zentik::getFilledText("lab_use_skill_fast_black_list",
                                        {name, SkillManager::sharedInstance()->getSkillNameById(m_skillId)});
        // The tag carries the item to clickedButtonAtIndex, and its sign says where to go:
        // producer 120 is sent as -120 when it waits in the gift box, and as 120 when it has to be
        // bought.
        QMAlertWindow::Show(gifts > 0 ? -producerId : producerId, message, this, localized("OK"), localized("cancel"))
            ->showIcon(IconType_Item, producerId);
        return true;
    }
    return false;
}

void SkillProduce::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index != AlertButtonOk || !window)
        return;
    GameScene* const farm = GameScene::sharedInstance();
    const int itemId = window->getTag();
    const StoreData* const item = findItem(itemId);
    if (itemId < 1)
        farm->showGiftBoxLayer(-itemId, nullptr);
    else if (item && item->isBuyable())
        showInShop(itemId);
    else
        return;
    // Reached when the player has been sent to the gift box or the shop. A cancelled alert, or an
    // item that cannot be bought, returns earlier and leaves the skill running.
    SkillManager* const skills = SkillManager::sharedInstance();
    skills->cancelRunningSkill();
    skills->postSkillEvent(SkillIdInstantProduce, SkillStatusLeft, 0, 0, 0);
}

// The producer works

Node* SkillProduce::createMainNode(engine::AnimationManager** manager, engine::Object* owner)
{
    loadSkillSheet("skillResources/Job_RapidPrototype_fx.plist");
    return loadLayout("skillResources/Job_RapidPrototype_fx.ccbi", owner, manager);
}

Node* SkillProduce::createMainNode2(engine::AnimationManager** manager, engine::Object* owner)
{
    return loadLayout("skillResources/Job_RapidPrototype_fx_0.ccbi", owner, manager);
}

void SkillProduce::runMainAnim()
{
    constexpr int flashZ = 10;
    constexpr float seconds = 1.3f;
    getApp()->getAudioService()->playEffect("gold_finger_instant_production.mp3");
    runOwnerClickAnim(m_target, 2);
    // A timer and not the end of an animation brings the products, so they also come when a layout
    // could not be loaded.
    scheduleOnce({this, &SkillProduce::showProducts}, seconds);

    engine::AnimationManager* manager = nullptr;
    Node* const flash = createMainNode(&manager, this);
    if (flash && manager)
    {
        addChild(flash, flashZ);
        m_mainManager = manager;
        manager->setDelegate(this);
        flash->setAnchorPoint({0.5f, 0.5f});
        flash->setPosition(0, 0);
        manager->runAnimationsForSequenceNamed("produce");
    }
    // Reset so that a second layout without a manager of its own cannot pass the check below with
    // that of the flash.
    manager = nullptr;
    Node* const aperture = createMainNode2(&manager, this);
    if (aperture && manager && m_target && m_target->getParent())
    {
        // Unlike the flash, the aperture hangs beside the target and not under this view, one step
        // above the target's tag in depth. It would not leave with the view, so
        // completedAnimationSequenceNamed takes it away.
        m_target->getParent()->addChild(aperture, m_target->getTag() + 1);
        m_aperture = aperture;
        m_apertureManager = manager;
        manager->setDelegate(this);
        aperture->setAnchorPoint({0.5f, 0.5f});
        aperture->setPosition(m_target->getPositionX(),
                              m_target->getPositionY() + m_target->getContentSize().height / 2);
        aperture->setScale(engine::Director::instance()->getContentScaleFactor());
        manager->runAnimationsForSequenceNamed("aperture");
    }
}

void SkillProduce::completedAnimationSequenceNamed(const char* name)
{
    // Both managers report here. The flash needs no removal, being a child of this view.
    if (std::string_view(name) == "aperture" && m_aperture)
        m_aperture->removeFromParent();
}

void SkillProduce::runOwnerClickAnim(Node* node, int kind)
{
    constexpr int press = 1;
    constexpr int shake = 2;
    constexpr float step = 0.1f;
    if (!node)
        return;
    // All steps are factors of the scale the node has now, so a mirrored or enlarged node keeps
    // its look.
    const float x = node->getScaleX();
    const float y = node->getScaleY();
    const auto scale = [x, y](float factor, float seconds = step) { return ScaleTo::create(seconds, x, y * factor); };
    const auto tilt = [&scale](float factor, float degrees) {
        return Parallel::create({scale(factor), RotateBy::create(step, 0, degrees)});
    };
    // The tilts add up to 0 (2.5 - 2.5 - 5.5 + 5.5) and the last factor is 1, so the node ends as
    // it began; a change to one tilt needs a matching change to another. The shake takes 0.7 + 5 *
    // 0.1 = 1.2 seconds and so ends before the 1.3 after which runMainAnim has the products shown.
    if (kind == shake)
        node->runAction(Sequence::create({scale(0.97f, 0.7f), scale(1.06f), tilt(1.01f, 2.5f), tilt(1.06f, -2.5f),
                                          tilt(1.01f, -5.5f), tilt(1, 5.5f)}));
    else if (kind == press)
        node->runAction(Sequence::create({ScaleTo::create(step, 0.964f * x, 0.964f * y), ScaleTo::create(step, x, y)}));
}

void SkillProduce::showProducts(float)
{
    runPostAnim();
}

void SkillProduce::runPostAnim()
{
    constexpr int topZ = 9999;
    constexpr float secondsBetween = 0.8f;
    // Keeps the view alive to the end of the method, even if a call below lets go of it.
    const engine::Ref<SkillProduce> self(this);
    stopEffect(SkillEffectTagReadyCircle);
    if (!m_target)
        return;
    GameMap* const map = mapOnScreen();
    m_pendingFlights = 0;
    // Off the stage no icon is made, so the count stays 0 and the view goes straight to
    // waitToExit.
    if (map && m_target->isOnStage())
        for (const Point& place : getTrayPlaces(m_target))
        {
            Node* const product = GameUtil::getProductIconForAnim(m_target->getId(), m_productId,
                                                                  m_target->m_areaData->getType().c_str());
            // Sets both the delay and the depth: three places start after 0, 0.8 and 1.6 seconds
            // at depths 9999, 9998 and 9997, so an icon that leaves earlier lies above the later
            // ones.
            const int index = m_pendingFlights++;
            product->setPosition(map->convertToNodeSpace(place));
            product->setScale(engine::Director::instance()->getContentScaleFactor());
            product->setAnchorPoint({0.5f, 0.5f});
            // The first icon shows at once. The others stay hidden until their delay has passed,
            // and Show has to come before collectCake or they would set off unseen.
            product->setVisible(index == 0);
            product->runAction(
                Sequence::create({engine::Delay::create(static_cast<float>(index) * secondsBetween),
                                  engine::Show::create(), CallFunction::create({this, &SkillProduce::collectCake})}));
            map->addChild(product, topZ - index);
        }
    SkillManager::sharedInstance()->dropSkill(m_controller);
    // With icons under way the view has to stay, since their actions still call collectCake on it.
    if (m_pendingFlights == 0)
        waitToExit();
}

void SkillProduce::collectCake(Node* node)
{
    // Holds the icon past removeFromParent, which may drop the last other reference, because
    // showProduct still uses it. A node that is no sprite gives null and is left where it is.
    const engine::Ref<engine::Sprite> product(dynamic_cast<engine::Sprite*>(node));
    if (!product || !m_target)
        return;
    product->removeFromParent();
    showProduct(product, m_productId, m_target->convertToWorldSpace({}));
}
