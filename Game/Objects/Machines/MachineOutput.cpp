/*
 * Keeps a machine's products as catalogue numbers, draws them on the machine's picture and hands
 * them over on a tap. The vector runs from oldest to newest, and its tail holds the products whose
 * collection has begun; two counters mark where that tail starts. A tap first saves the collection
 * and fills the barn. Then the product leaves the tray, at once if it has a picture, otherwise
 * when a progress bar has run out. The node has to hang two levels below its MakerUI, because the
 * machine's id and saved data are read from there.
 */
#include "Game/Objects/Machines/MachineOutput.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Input/Touch.h"
#include "Engine/Input/Touches.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Render/SpriteFrame.h"
#include "Engine/Render/SpriteFrameCache.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/Machines/MachineGoods.h"
#include "Game/Objects/Machines/MachineOutputEffect.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/MapOf.h"
#include "Game/Objects/OuterMap/AchievementHouse.h"
#include "Game/Objects/ProgressBar.h"
#include "Game/Objects/TaskQueue.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Panel/ContainsTouch.h"

#include <algorithm>
#include <cstdlib>

using engine::Point;
using engine::Sprite;
using MachineGoods::idAt;

namespace
{
constexpr engine::Color3B beingCollected{0, 255, 0};
constexpr engine::Color3B waiting{255, 255, 255};
constexpr int withoutEffect = 6; ///< an item
}

MachineOutput::MachineOutput() = default;

MachineOutput::~MachineOutput()
{
    // Queued tasks carry callbacks bound to this object, so they have to go before it does.
    TaskQueue::instance()->removeAppropriateTaskObject(this);
}

MakerUI* MachineOutput::getMakerUI() const
{
    // The direct parent is the machine's picture and the grandparent the machine. The cast also
    // gives null when there is no grandparent or it is of another type.
    return getParent() ? dynamic_cast<MakerUI*>(getParent()->getParent()) : nullptr;
}

engine::Node* MachineOutput::getProductSprite(int place) const
{
    const bool isThere = place >= 0 && static_cast<size_t>(place) < m_sprites.size();
    return isThere ? m_sprites[static_cast<size_t>(place)].get() : nullptr;
}

// Putting it together

void MachineOutput::addOutPutImagesName(const std::vector<std::string>& suffixes)
{
    m_suffixes.insert(m_suffixes.end(), suffixes.begin(), suffixes.end());
}

std::string MachineOutput::getFrameName(const std::string& number, size_t place) const
{
    // Needs a MakerUI and a suffix for the place. Machine 5, number "2" and suffix "a.png" give
    // "5_output_1_2_a.png".
    return std::to_string(getMakerUI()->getId()) + "_output_1_" + number + "_" + m_suffixes[place];
}

void MachineOutput::addOutputImages(const std::vector<std::string>& suffixes, const Point& place1, const Point& place2,
                                    const Point& place3, int zOrder1, int zOrder2, int zOrder3)
{
    // The suffixes are appended even without a machine. The loop below then makes at most three
    // places, or fewer if there are fewer suffixes.
    addOutPutImagesName(suffixes);
    if (!getMakerUI())
        return;
    const Point places[] = {place1, place2, place3};
    const int depths[] = {zOrder1, zOrder2, zOrder3};
    for (size_t i = 0; i < std::min(std::size(places), m_suffixes.size()); ++i)
    {
        if (GlobalData::instance()->getConfigData()->getShowOutputEffect())
            if (MachineOutputEffect* const effect = MachineOutputEffect::create())
            {
                // One below the lowest of the three depths, so that no shine covers a product:
                // depths 4, 2 and 3 put it at 1 above the tray's own depth.
                getParent()->addChild(effect, getZOrder() + std::min({zOrder1, zOrder2, zOrder3}) - 1);
                m_effects.emplace_back(effect);
            }
        // The frame of product 1 merely gives the sprite something to start with. It stays hidden
        // until updateOutPutImages sets the real frame.
        Sprite* const sprite = getApp()->getTextureManager()->spriteWithFrameNameSafe(getFrameName("1", i).c_str());
        sprite->setAnchorPoint({0, 0});
        sprite->setPosition(places[i]);
        sprite->setVisible(false);
        getParent()->addChild(sprite, getZOrder() + depths[i]);
        m_sprites.emplace_back(sprite);
    }
}

void MachineOutput::setHintPoints(const Point& three, const Point& two, const Point& one)
{
    // Stored by rising count, the reverse of the parameters, so that a count of n finds its point
    // at n - 1.
    m_hintPoints = {one, two, three};
}

void MachineOutput::loadOutputsFromAreaData()
{
    if (const MakerUI* const producer = getMakerUI())
        m_products =
            MachineGoods::readNumbers(producer->m_areaData->curr_products, producer->m_areaData->get_all_products());
    m_currentProductNum = static_cast<int>(m_products.size());
}

// What is in it

std::string MachineOutput::getProductId(size_t index) const
{
    // Numbers start at 1 and the catalogue at 0, hence number "3" reads entry 2. The index must
    // lie within m_products.
    return idAt(getMakerUI()->m_areaData->get_all_products(), std::atoi(m_products[index].c_str()) - 1);
}

void MachineOutput::addProduct(const std::string& number)
{
    const MakerUI* const producer = getMakerUI();
    if (number.empty() || !producer)
        return;
    // Those that are being collected stay the last ones.
    const int place = getProductCount();
    // With products 1 and 2, of which 2 is being collected, the place is 1 and a new 3 gives 1, 3,
    // 2. Appending it instead would make postOutput remove the wrong product.
    m_products.insert(m_products.begin() + place, number);
    ++m_currentProductNum;
    engine::Array* const saved = producer->m_areaData->curr_products;
    // The saved list has already lost the products that are being collected, so the place is
    // normally its end. The minimum keeps the insertion within a saved list that is shorter than
    // expected.
    saved->insertObject(engine::String::create(getProductId(static_cast<size_t>(place))),
                        std::min(place, saved->count()));
    updateOutPutImages();
}

void MachineOutput::updateOutPutImages()
{
    const MakerUI* const producer = getMakerUI();
    if (!producer)
        return;
    for (size_t i = 0; i < m_sprites.size(); ++i)
    {
        Sprite* const sprite = m_sprites[i];
        MachineOutputEffect* const effect = i < m_effects.size() ? m_effects[i].get() : nullptr;
        // A place beyond the last product gets no frame, nor does a product whose frame isn't in
        // the cache. Both are hidden below.
        engine::SpriteFrame* const frame =
            i < m_products.size() ? engine::SpriteFrameCache::instance()->frame(getFrameName(m_products[i], i))
                                  : nullptr;
        sprite->setVisible(frame);
        // The machine with the id withoutEffect shows its products without the shine.
        if (effect)
            effect->setVisible(frame && producer->getId() != withoutEffect);
        if (!frame)
            continue;
        sprite->setDisplayFrame(frame);
        // With three products and one being collected, places 0 and 1 stay white and place 2 turns
        // green.
        sprite->setColor(static_cast<int>(i) < getProductCount() ? waiting : beingCollected);
        if (!effect)
            continue;
        const engine::Size size = sprite->getContentSize();
        // Sprites are anchored at their lower left corner and the effect at its middle, so half
        // the size is added. The size is read after the frame was set, as it may differ between
        // products.
        effect->setPosition(sprite->getPosition() + Point(size.width * 0.5f, size.height * 0.5f));
        effect->addjustScale(size);
    }
}

void MachineOutput::setHoverState(bool hovered)
{
    // Removing the old hint first means that there is at most one, even if this is called twice
    // with true.
    if (m_hint)
        m_hint->removeFromParent();
    m_hint = nullptr;
    // The count includes products that are being collected, and it has to match one of the three
    // hint points.
    if (!hovered || m_currentProductNum < 1 || m_currentProductNum > static_cast<int>(m_hintPoints.size()))
        return;
    const std::string frame =
        std::to_string(getMakerUI()->getId()) + "_output_1_" + std::to_string(m_currentProductNum) + "-hint.png";
    m_hint = getApp()->getTextureManager()->spriteWithFrameNameSafe(frame.c_str());
    m_hint->setAnchorPoint({0, 0});
    m_hint->setPosition(m_hintPoints[static_cast<size_t>(m_currentProductNum) - 1]);
    addChild(m_hint);
}

// Collecting

bool MachineOutput::hasPicture(const std::string& productId) const
{
    const int itemId = getMakerUI()->getId();
    // The picture is looked up in the machine's own folder: machine 5 and product 71 need
    // "5/71.png" below the resource path.
    return QMUtils::isImageResourceAvailable(QMUtils::getDocumentResourcePath(false, itemId) + "/" +
                                             std::to_string(itemId) + "/" + productId + ".png");
}

bool MachineOutput::check()
{
    return getMakerUI() && !m_products.empty() && hasPicture(getProductId(m_products.size() - 1));
}

void MachineOutput::addToTaskQueue()
{
    MakerUI* const producer = getMakerUI();
    if (!producer || getProductCount() < 1)
        return;
    // Counting it first turns getProductCount into both the index of the product and the number
    // that remains. Of three untouched products, the count becomes 2 and index 2 is taken.
    ++m_collectingNum;
    const auto taken = static_cast<size_t>(getProductCount()); // the newest one that wasn't taken yet
    const std::string productId = getProductId(taken);
    if (producer->getBees())
        CGuideService::instance()->onHoneyCollected(producer);
    engine::Dictionary* const parameters =
        actionParameters({{"last_product", productId}, {"remain_product_num", std::to_string(getProductCount())}});
    MachineGoods::addPlaceWhileMoving(parameters, producer);
    // Saving, the removal from the saved list and the barn come before anything that takes time. A
    // tray that leaves the scene during the progress bar therefore loses no product.
    QMGameStateController::instance()->saveAction(producer->m_areaData, "items", "collect_product", parameters, 0, 1,
                                                  true);
    // The saved list holds products that weren't taken yet, so its last entry is the one just
    // chosen.
    producer->m_areaData->curr_products->removeLast();
    producer->m_areaData->moveToBarn(productId.c_str(), 1);
    if (hasPicture(productId))
        finishCollecting(taken);
    else
        queue(actionParameters({{"name", Zentik::localized("progressbar_title_collecting")}}), false);
}

void MachineOutput::queue(engine::Dictionary* parameters, bool skipBar)
{
    // Colours the product green before the bar starts, since m_collectingNum has already grown.
    updateOutPutImages();
    TaskQueue::instance()->addTask({this, &MachineOutput::preOutput}, {this, &MachineOutput::prePostOutput},
                                   GameScene::getSceneByType(getMakerUI()->getOwnerScene())->getHUDLayer(),
                                   getProgressBarPosition(), parameters, skipBar);
}

void MachineOutput::preOutput(engine::Object*)
{
    constexpr float interval = 0.1f;
    // The bar lies in the HUD while the machine lies on the map, so its place is worked out again
    // ten times a second.
    schedule({this, &MachineOutput::updateProgressBarPosition}, interval);
}

void MachineOutput::prePostOutput(engine::Object*)
{
    postOutput();
}

void MachineOutput::postOutput()
{
    unschedule({this, &MachineOutput::updateProgressBarPosition});
    // After onExit the counter is 0, so a bar that ends late removes nothing. Otherwise the last
    // product is the one whose bar began first: newer additions are inserted before the tail.
    if (getMakerUI() && m_collectingNum > 0)
        finishCollecting(m_products.size() - 1); // the bars end in the order in which they began
}

/// The player has the product since its collection was saved. Now it leaves the tray.
void MachineOutput::finishCollecting(size_t index)
{
    // Holds the machine until the end, because the calls below run code outside this class. The
    // callers have checked that there is one.
    const engine::Ref<MakerUI> producer(getMakerUI());
    getApp()->getAudioService()->playEffect("collect_product.mp3");
    // Read before the erasure, after which the index would mean another product or none.
    const std::string product = getProductId(index);
    // Both counters fall together, so getProductCount stays the same: 3 - 1 and 2 - 0 are both 2.
    --m_currentProductNum;
    --m_collectingNum;
    m_products.erase(m_products.begin() + static_cast<std::ptrdiff_t>(index));
    const int productId = std::atoi(product.c_str());
    const StoreData* const item = GlobalData::instance()->getStoreData(productId);
    if (hasPicture(product))
        producer->flyToBarn(productId, false, 1, producer->getId());
    else if (producer->isAutomationEnabled())
        producer->showTextAnimation("-1 OP", true, false);
    else
        producer->showTextAnimation(("+1 " + (item ? item->getName() : "")).c_str(), false, false);

    CCollectController* const collections = controllers()->getCollectController();
    // The controller is shared, so the machine listens just for this one call. Left connected, it
    // would also hear drops that belong to other machines.
    collections->dropped.connect(producer.get(), &MakerUI::randomDrop);
    collections->randomDrop(producer->getId(), productId, producer);
    collections->dropped.disconnect(producer.get());
    updateOutPutImages();
    // Comes last, when the place in the tray is free and the counters are right again.
    producer->startProduct();
}

Point MachineOutput::getProgressBarPosition()
{
    const MakerUI* const producer = getMakerUI();
    return producer ? progressBarPlaceOf(*producer) : Point();
}

void MachineOutput::updateProgressBarPosition(float)
{
    // While the tray is hidden the bar stays where it was.
    if (!getHide())
        TaskQueue::instance()->updateProgressBarPosition(getProgressBarPosition());
}

// Taps

void MachineOutput::onEnter()
{
    startTouches(this, false);
    Node::onEnter();
}

void MachineOutput::onExit()
{
    stopTouches(this);
    TaskQueue::instance()->removeAppropriateTaskObject(this);
    // Taken before m_collectingNum is cleared, since getProductCount depends on it. Three products
    // with one being collected leave two, and the resizing cuts off the collected tail, which has
    // been saved and is in the barn.
    m_currentProductNum = getProductCount();
    m_collectingNum = 0;
    m_products.resize(static_cast<size_t>(m_currentProductNum));
    updateOutPutImages();
    Node::onExit();
}

bool MachineOutput::isOnProduct(engine::Touch* touch) const
{
    // Hidden sprites don't count, so an empty place can't be tapped.
    return std::any_of(m_sprites.begin(), m_sprites.end(),
                       [touch](const auto& sprite)
                       { return sprite && sprite->isVisible() && containsTouchLocation(touch, sprite); });
}

bool MachineOutput::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    MakerUI* const producer = getMakerUI();
    GameMap* const map = producer ? mapOf(producer) : nullptr;
    // The map is tested first because later conditions use it and the machine. The last one
    // refuses a tray whose products are all being collected already.
    if (!map || AchievementHouse::sharedInstance()->isTouched(touch) || map->isAreaBaseHandledTouch() ||
        !GlobalData::instance()->isMyFarm() || AutomationManager::instance()->isAutomationPanelVisible() ||
        producer->isAutomationEnabled() || !isOnProduct(touch) || getProductCount() < 1)
        return false;
    const int state = map->getState();
    if (state != GameMapState_normal && state != GameMapState_seed)
        return false;
    m_hasMoved = false;
    // A tap on a product ends the seed mode and still collects.
    if (state == GameMapState_seed)
        getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    setHoverState(true);
    producer->setSlotTouched(true);
    // This is the flag tested above, so another tray refuses the same touch.
    map->setAreaBaseHandledTouch(true);
    return true;
}

void MachineOutput::ccTouchMoved(engine::Touch*, engine::Event*)
{
    // One move is enough to turn the touch into a drag, and ccTouchEnded then collects nothing.
    m_hasMoved = true;
    setHoverState(false);
}

void MachineOutput::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    setHoverState(false);
    MakerUI* const producer = getMakerUI();
    if (m_hasMoved || !producer || !isOnProduct(touch))
        return;
    GameMap* const map = mapOf(producer);
    map->setLastTapedItem(producer);
    // In storage mode the machine becomes the last tapped item and the sound plays, but the
    // product stays.
    if (map->getState() != GameMapState_storage)
        addToTaskQueue();
    getApp()->getAudioService()->playEffect("machine.mp3");
}

void MachineOutput::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    setHoverState(false);
}
