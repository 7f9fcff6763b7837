/*
 * Runs the skills that let an object yield products by itself. parseSkillInfo copies the stored
 * skill data into the area's record, and setting a level starts or stops the effect and the timer.
 * The timer compares server time with what was already given and passes the difference to
 * tryCollectSkillProducts, which fills the barn, rolls for extra drops and writes the rest back.
 * SkillDataForAreaBase holds the lasting state; the record is a working copy that is read anew
 * before each timed collection. Extra drops enter the barn at once, and their flights follow one
 * by one.
 */
#include "Game/Objects/AreaBase.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/MapObjectTags.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Game/Progress/Skills/Cast/SkillViewBase.h"
#include "Game/Progress/Skills/Effect/SkillEffectBase.h"
#include "Game/Progress/Skills/SkillDataForAreaBase.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>

using engine::Node;
using engine::Size;

namespace
{

// The item id travels as text and the count as the event's number.
void emitCollected(int itemId, int count)
{
    getApp()->getEventCenter()->sigGameEvent(QMEvent("collect_product", std::to_string(itemId), count));
}

// Returns 0 for an item without store data, which tryCollectSkillProducts takes as nothing to
// collect.
int firstProduct(int itemId)
{
    StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    return item ? numberOf(item->get_all_products()->first()) : 0;
}

/// What a skill script has dropped: groups of an item id, a count and a text.
struct Drops
{
    engine::Array* list;

    // Entries lie flat in threes, so group 1 takes indexes 3, 4 and 5. An incomplete group at the
    // end is not counted.
    int groups() const { return list->count() / 3; }
    int itemId(int group) const { return numberOf(list->objectAtIndex(3 * group)); }
    int count(int group) const { return numberOf(list->objectAtIndex(3 * group + 1)); }
    std::string extra(int group) const
    {
        // The third entry may be a text or a number; a number is turned into text.
        const auto* const text = dynamic_cast<engine::String*>(list->objectAtIndex(3 * group + 2));
        return text ? text->text() : std::to_string(numberOf(list->objectAtIndex(3 * group + 2)));
    }
};

/// How many more products it gives, and since when. Each load brings this anew, together with a barn that has what was
/// due until then. False for an object that has had enough.
bool readHunger(AreaData& record)
{
    SkillDataForAreaBase* const skills = SkillDataForAreaBase::getInstace();
    if (!skills->hasData(record.getObjectId(), SkillIdWildHunger))
        return false;
    auto data = skills->getSkillData(record.getObjectId(), SkillIdWildHunger);
    const int left = data["left_num"];
    // The stored start moves forward with each collection, while the record needs the start of the
    // whole batch. With a total of 10, 4 left, 300 seconds each and a stored start of 10000, 6 are
    // given and the record gets 10000 - 1800 = 8200. Interval and total must be set in the record
    // before this.
    const int given = record.getWildHungerTotalNum() - left;
    record.setIntValue("wildHunger_left_num", left);
    record.setStartTime(data["start_time"] - int64_t{record.getWildHungerCollectIn()} * given);
    return true;
}

/// The object reads this again before it gives more, and must not give the same products twice.
void keepHunger(int objectId, int left, int64_t secondsWorked)
{
    SkillDataForAreaBase* const skills = SkillDataForAreaBase::getInstace();
    if (!skills->hasData(objectId, SkillIdWildHunger))
        return;
    // Without stored data readHunger returns false, and that is how a finished skill stays
    // finished.
    if (left < 1)
        return skills->removeData(objectId, SkillIdWildHunger);
    const int start = skills->getSkillData(objectId, SkillIdWildHunger)["start_time"];
    skills->setSkillData(objectId, SkillIdWildHunger, "left_num", left);
    // Moves the start by the time the given products took: two at 300 seconds each add 600.
    // Together with the smaller left_num this leaves the batch start that readHunger works out
    // unchanged.
    skills->setSkillData(objectId, SkillIdWildHunger, "start_time", nearestInt(start + secondsWorked));
}

/// The first group of drops is about the product itself.
void collectRandomDrops(AreaBase* object, std::map<std::string, std::string>& parameters, int productId, int count,
                        bool isHungry)
{
    // Rolls for drops under the active skill, hunger before the other, and reports the result
    // through the parameters. The product itself is announced, and added to a NewMachine, even
    // when the roll brings nothing.
    const AreaData* const record = object->m_areaData;
    const int skill = isHungry ? SkillIdWildHunger : SkillIdOutOfNowhere;
    const int level = isHungry ? record->getWildHungerLevel() : record->getOutOfNowhereLevel();
    const Drops drops{engine::Array::create()};
    SkillManager::sharedInstance()->tryCollectRandomDrop(object->getObjectId(), object->getId(), productId, count,
                                                         skill, level, drops.list, false);
    emitCollected(productId, count);
    if (auto* const machine = dynamic_cast<NewMachine*>(object); machine && count > 0)
        machine->addProductToBase(productId, count);
    if (drops.list->count() == 0)
        return;

    parameters["skill_id"] = std::to_string(skill);
    std::string active;
    for (int group = 1; group < drops.groups(); ++group)
    {
        const int itemId = drops.itemId(group);
        const int number = drops.count(group);
        // The rare seed fields are filled before the check below, so a group that brought nothing
        // is reported too.
        if (group == 1)
        {
            parameters["rare_seed_skill_id"] = drops.extra(group);
            parameters["rare_hit_num"] = std::to_string(number);
        }
        if (itemId < 1 || number < 1)
            continue;
        // Later groups are joined into one JSON object: item 501 once and item 77 twice give
        // {"501":1,"77":2}.
        if (group > 1)
            active += (active.empty() ? "\"" : ",\"") + std::to_string(itemId) + "\":" + std::to_string(number);
        // This entry only feeds the flight shown later; the next line puts the goods into the
        // barn.
        object->getSkillProducts()[itemId] = number;
        controllers()->getLabBarnController()->addItemsToAllBarn(itemId, number, true);
        emitCollected(itemId, number);
    }
    if (!active.empty())
        parameters["active_products"] = "{" + active + "}";
    // Starts the flights only after the loop has noted all the drops.
    if (!object->getSkillProducts().empty())
        object->scheduleCollectSkillProducts();
}
}

// What works on the object

bool AreaBase::getIsWildHungerEnabled() const
{
    return m_areaData->getWildHungerLevel() > 0;
}

bool AreaBase::getIsOutOfNowhereEnabled() const
{
    return m_areaData->getOutOfNowhereLevel() > 0;
}

bool AreaBase::getIsPowderEnabled() const
{
    return m_areaData->getPowderLevel() > 0;
}

void AreaBase::parseSkillInfo(bool doubleInterval)
{
    // Skills count only on the player's own farm in the default scene. Hunger comes first: the
    // other skill is read only when no hunger data is stored.
    if (!GlobalData::instance()->isMyFarm() || getOwnerScene() != SceneTypeDefault)
        return;
    SkillDataForAreaBase* const skills = SkillDataForAreaBase::getInstace();
    const int objectId = getObjectId();
    if (skills->hasData(objectId, SkillIdWildHunger))
    {
        const int level = skills->getSkillData(objectId, SkillIdWildHunger)["level"];
        const engine::Dictionary* const output =
            level > 0 ? SkillManager::sharedInstance()->getSkillOutputValue(SkillIdWildHunger, level) : nullptr;
        if (!output)
            return;
        if (const engine::Object* const time = output->objectForKey("time"))
            m_areaData->setWildHungerCollectIn(numberOf(time));
        if (const engine::Object* const batch = output->objectForKey("batch_num"))
            m_areaData->setWildHungerTotalNum(numberOf(batch));
        // Needs the interval and total set above to work out the start. Setting the level comes
        // last, because it schedules the timer with that interval.
        readHunger(*m_areaData);
        setWildHungerLevel(level, doubleInterval);
    }
    else if (skills->hasData(objectId, SkillIdOutOfNowhere))
    {
        auto data = skills->getSkillData(objectId, SkillIdOutOfNowhere);
        setOutOfNowhereLevel(data["level"]);
        m_areaData->setOutOfNowhereNum(data["collect_num"]);
    }
}

void AreaBase::setWildHungerLevel(int level, bool doubleInterval)
{
    // Stored first, since playSkillEffect asks the record whether hunger is on.
    m_areaData->setWildHungerLevel(level);
    if (level > 0)
    {
        if (!isOnStage())
            return;
        playSkillEffect();
        // Doubling makes the checks rarer, not the yield smaller: onCheckCollectTime goes by
        // elapsed time, so with 300 seconds per product a check after 600 finds two due.
        const int interval = m_areaData->getWildHungerCollectIn() * (doubleInterval ? 2 : 1);
        schedule({this, &AreaBase::onCheckCollectTime}, static_cast<float>(interval));
        return;
    }
    // A level of zero ends the skill: the player sees a tip, and the timer, start time and effect
    // are cleared.
    if (TipUiUtils* const tip = TipUiUtils::getTip(Zentik::localized("skill_wildhun_finish")))
        GameScene::getSceneByType(getOwnerScene())->addChild(tip, 99999);
    unschedule({this, &AreaBase::onCheckCollectTime});
    m_areaData->setStartTime(0);
    stopSkillEffect();
}

void AreaBase::setOutOfNowhereLevel(int level)
{
    m_areaData->setOutOfNowhereLevel(level);
    if (level >= 1)
        playSkillEffect();
    else
        stopSkillEffect();
}

void AreaBase::setPowderLevel(int level)
{
    if (level >= 1)
        playPowderAnimation();
    else
        stopPowderAnimation();
    m_areaData->setPowderLevel(level);
}

// What it brings

void AreaBase::onCheckCollectTime(float)
{
    // Stories count nothing while a farm loads: what is due then comes with the next check.
    if (getApp()->isOnLoading())
        return;
    // The stored data is read first, because products may have been given since the last check.
    if (!readHunger(*m_areaData))
        return setWildHungerLevel(0, false);
    const int period = m_areaData->getWildHungerCollectIn();
    const int total = m_areaData->getWildHungerTotalNum();
    const auto past = static_cast<int64_t>(QMGameStateController::getServerTime()) - m_areaData->getStartTime();
    // Whole periods since the batch began, between 0 and the total, so a clock behind the start
    // yields nothing. With a start of 8200, a period of 300 and the time 10300, 7 are produced; if
    // 6 were given, 1 is collected.
    const int produced = period > 0 ? static_cast<int>(std::clamp<int64_t>(past / period, 0, total)) : 0;
    const int collected = total - m_areaData->getIntValue("wildHunger_left_num");
    if (produced > collected)
        tryCollectSkillProducts(produced - collected);
}

bool AreaBase::tryCollectSkillProducts(int count)
{
    // For callers that have no use for the report on drops; the map is dropped on return.
    std::map<std::string, std::string> unsent;
    return tryCollectSkillProducts(unsent, count);
}

bool AreaBase::tryCollectSkillProducts(std::map<std::string, std::string>& parameters, int count)
{
    constexpr const char* leftKey = "wildHunger_left_num";
    // The record may be out of date, so a zero is checked against the stored data before the skill
    // is ended.
    if (getIsWildHungerEnabled() && m_areaData->getIntValue(leftKey) == 0)
    {
        parseSkillInfo(false);
        if (getIsWildHungerEnabled() && m_areaData->getIntValue(leftKey) == 0)
        {
            setWildHungerLevel(0, false);
            return false;
        }
    }
    const int productId = firstProduct(getId());
    if (productId <= 0)
        return false;
    const bool isHungry = getIsWildHungerEnabled();
    // A count below 1 asks for everything that is left under hunger, or for one product otherwise.
    if (count < 1)
        count = isHungry ? m_areaData->getIntValue(leftKey) : 1;

    // Hunger gives a lab barn product in full or not at all: with room for 3 and 4 due, nothing is
    // taken. The stored count is untouched, so the next check tries again. Skill books are exempt
    // from the limit.
    LabBarnController* const barns = controllers()->getLabBarnController();
    const StoreData* const product = GlobalData::instance()->getStoreData(productId);
    const bool isForLab = product && product->isInLabBarn();
    if (isHungry && isForLab && !product->isSkillBook() && barns->getAvailableCapacity() < count)
    {
        showTextAnimation(Zentik::localized("rare_barn_over_limit"), false, false);
        return false;
    }
    barns->addItemsToAllBarn(productId, count, true);
    if (isForLab)
        flyToLabBarn(productId);
    else
        flyToBarn(productId, false, count, 0);
    // Must come before the level can drop to zero below, since the roll uses the current level.
    collectRandomDrops(this, parameters, productId, count, isHungry);

    if (isHungry)
    {
        const int left = m_areaData->getIntValue(leftKey) - count;
        m_areaData->setIntValue(leftKey, left);
        // The product is computed in 64 bits, so a large count times a long interval can't
        // overflow an int.
        keepHunger(getObjectId(), left, int64_t{count} * m_areaData->getWildHungerCollectIn());
        if (left < 1)
            setWildHungerLevel(0, false);
    }
    return true;
}

void AreaBase::scheduleCollectSkillProducts()
{
    // Waits 0.3 seconds, then calls every 0.15 seconds until the list is empty.
    schedule({this, &AreaBase::collectSingleSkillProudct}, 0.15f, engine::Scheduler::forever, 0.3f);
}

// Takes one entry per call, so that the icons fly one after another, and ends its own schedule
// when none is left.
void AreaBase::collectSingleSkillProudct(float)
{
    if (m_skillProducts.empty())
        return unschedule({this, &AreaBase::collectSingleSkillProudct});
    // A copy, so the values stay valid after the erase. The entry goes even when fishing or
    // another scene hides the flight; the goods are already in the barn.
    const auto [itemId, count] = *m_skillProducts.begin();
    m_skillProducts.erase(m_skillProducts.begin());
    if (currentScene() == SceneTypeDefault && !GameScene::sharedInstance()->isFishing())
        flyToAllBarn(itemId, count, false, 0);
}

// What the player sees of it

void AreaBase::playSkillEffect()
{
    // Clears the old effect first, so that repeated calls don't stack pictures.
    stopSkillEffect();
    Node* const effect = getIsWildHungerEnabled() && m_baseSprite
                             ? SkillManager::sharedInstance()->createSkillEffect(SkillIdWildHunger)
                             : nullptr;
    if (!effect)
        return;
    const auto isEmpty = [](const Size& size) { return size.width <= 0 || size.height <= 0; };
    engine::Point centre;
    Size size = GameUtil::getCCNodeSize(this, centre);
    // Falls back from the measured size to the area's content size and then to the picture's,
    // because a zero width would shrink the effect to nothing.
    if (isEmpty(size))
        size = getContentSize();
    const Size picture = m_baseSprite->getContentSize();
    if (isEmpty(size))
        size = picture;
    effect->setPosition(picture.width / 2, picture.height / 2);
    const float width = effect->getContentSize().width * engine::Director::instance()->getContentScaleFactor();
    // Makes the effect one and a half times as wide as the object: an object of 200 and an effect
    // of 100 at content scale 2 give 300 / 200 = 1.5.
    if (width > 0)
        effect->setScale(size.width * 1.5f / width);
    addSkillEffect(effect);
}

// The tag also covers the holder of the stars, so the star timer is ended here as well.
void AreaBase::stopSkillEffect()
{
    if (m_baseSprite)
        m_baseSprite->removeChildByTag(MapObjectTag::skillEffect);
    unschedule({this, &AreaBase::runStarAction});
}

void AreaBase::addSkillEffect(Node* effect)
{
    if (effect && m_baseSprite)
        m_baseSprite->addChild(effect, BIG_ZORDER, MapObjectTag::skillEffect);
}

void AreaBase::acceptSkill(SkillViewBase* view)
{
    if (!view || !m_areaData || !m_baseSprite)
        return;
    const Size size = m_baseSprite->getContentSize();
    view->setAnchorPoint({0.5f, 0.5f});
    view->setPosition(size.width / 2, size.height / 2);
    m_baseSprite->addChild(view, 0, MapObjectTag::skillView);
}

void AreaBase::removeSkill()
{
    Node* const view = m_baseSprite ? m_baseSprite->childByTag(MapObjectTag::skillView) : nullptr;
    // Only tells the view to stop; it isn't detached here.
    if (auto* const skill = dynamic_cast<SkillViewBase*>(view))
        skill->stop();
}

void AreaBase::stopPowderAnimation() {}

void AreaBase::playPowderAnimation() {}
