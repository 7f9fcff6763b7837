/*
 * Builds producers from a configuration of nested lists: inputs, sprite parts, their animations
 * and the tray. Entry reads the fields by position and turns a missing list or a field of another
 * type into zero or empty text. The order in assembleMakerUI matters: animations find their parts
 * by number, so the parts come first, and loadInputsOutputs follows once inputs and tray exist.
 * Hives and butterfly houses get a fixed tray instead, and bees once they have an object id. Their
 * functions also tell apart the player's own farm from another one, and for butterfly houses a
 * site from a finished building.
 */
#include "Game/Objects/UIFactory.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Graphics/CGraphicsUtil.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/MapPosition.h"
#include "Game/Guides/CGuideService.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/AnimationManager.h"
#include "Game/Objects/Machines/BeeMakerUI.h"
#include "Game/Objects/Machines/ButtflyMakerUI.h"
#include "Game/Objects/Machines/LimitedProducts.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MachineOutput.h"
#include "Game/Objects/Plants/BeesSprite.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cmath>

using engine::Array;
using engine::Dictionary;
using engine::Point;
using engine::String;

namespace
{
constexpr int mostRepeats = 100; ///< of materials and of pictures in a film
constexpr int lastPicture = 1000;

/// One entry of a configuration: a list of texts and further lists. What is missing reads as nothing.
class Entry
{
public:
    // Borrows the list without owning it, so the configuration must live as long as the entry.
    // Anything but an Array leaves null here, and the readers below then return their defaults.
    explicit Entry(const engine::Object* list) : m_list(dynamic_cast<const Array*>(list)) {}

    int count() const { return m_list ? m_list->count() : 0; }
    engine::Object* at(int index) const { return m_list ? m_list->objectAtIndex(index) : nullptr; }
    String* text(int index) const { return dynamic_cast<String*>(at(index)); }
    std::string string(int index) const { return text(index) ? text(index)->text() : ""; }
    /// Ids are the largest numbers.
    int integer(int index) const { return text(index) ? std::clamp(text(index)->toInt(), -largest, largest) : 0; }
    float number(int index) const { return text(index) ? text(index)->toFloat() : 0; }
    // Just the exact text "true" counts; "1" or "True" reads as false.
    bool isTrue(int index) const { return string(index) == "true"; }
    Point point(int index) const { return text(index) ? QMUtils::getScaledPointFromString(text(index)) : Point(); }

private:
    // Far inside the range of int, so that sums such as boxId - 1 can't overflow, whatever number
    // the text holds.
    static constexpr int largest = 100'000'000;
    const Array* m_list;
};

/// The entries of one section.
std::vector<Entry> section(const Dictionary* configuration, const char* name)
{
    std::vector<Entry> entries;
    // A null configuration or an absent section gives no entries, which is why updateMakerParts
    // can pass its configuration on without a check.
    if (const auto* const list = configuration ? dynamic_cast<Array*>(configuration->objectForKey(name)) : nullptr)
        for (engine::Object* const entry : *list)
            entries.emplace_back(entry);
    return entries;
}

// A count of 3 gives "1", "2" and "3"; zero or less gives an empty list.
std::vector<std::string> numbersUpTo(int count)
{
    std::vector<std::string> numbers;
    for (int number = 1; number <= count; ++number)
        numbers.push_back(std::to_string(number));
    return numbers;
}

// The format has to begin with %d and %s for the record's id and name; the details follow in their
// order.
template <class... A> void report(const char* format, const AreaData* record, A... details)
{
    getApp()->getCrashHandler()->reportCrashDebugMessage(LogCategory::CrashDebug, format, record->getId(),
                                                         record->getName().c_str(), details...);
}

/// The item id of a material that a slot offers, 0 when the configuration and the catalogue disagree.
int materialOfOption(AreaData* record, int boxId, int option)
{
    const Array* const slots = record->get_all_rawMaterials();
    // Boxes count from 1 and the lists from 0, so box 2 reads the list at index 1.
    const int slot = boxId - 1;
    if (slot < 0 || slot >= slots->count())
    {
        report("assembleMakerUI allRawMaterials: %d %s, index is %d, allRawMaterials size is %d", record, slot,
               slots->count());
        return 0;
    }
    const auto* const materials = dynamic_cast<Array*>(slots->objectAtIndex(slot));
    if (!materials)
    {
        report("assembleMakerUI inputDataTypeArray: %d %s", record);
        return 0;
    }
    if (option < 0 || option >= materials->count())
    {
        report("assembleMakerUI inputDataTypeArray: %d %s, index is %d, inputDataTypeArray size is %d", record, option,
               materials->count());
        return 0;
    }
    const int itemId = Entry(materials).integer(option);
    // A field that isn't a text also reads as 0, so it is reported here as well.
    if (itemId == 0)
        report("selector index error : %d %s", record);
    return itemId;
}

// Counts from 0, and -1 says that the slot doesn't offer the item. If an id is listed twice, the
// first place wins.
int positionInSlot(AreaData* record, int boxId, int itemId)
{
    const Entry materials(record->get_all_rawMaterials()->objectAtIndex(boxId - 1));
    for (int i = 0; i < materials.count(); ++i)
        if (materials.integer(i) == itemId)
            return i;
    return -1;
}

bool isLimitedAndOver(int materialId)
{
    // An ordinary material is never over; a limited one is whenever it isn't active.
    return LimitedProducts::isLimitedItem(materialId) && !LimitedProducts::isActiveLimitedItem(materialId);
}

/// The material that a slot with a choice begins with: what the machine works on, or what was chosen on this tile.
int chooseMaterial(AreaData* record, int boxId, int offered, int usual)
{
    const std::string key = MapPosition(record->getPosX(), record->getPosY()).optionKey();
    int option = engine::UserDefaults::instance()->getInt(key.c_str(), usual);
    // The option counts from 0 and offered is an amount: of 3 materials, option 2 is the last, and
    // a stored 3 falls back to 0.
    if (option + 1 > offered)
        option = 0;
    const int material = materialOfOption(record, boxId, option);
    const int present = record->getIntValue("current_raw_materials");
    // The first option is taken when the record names no present material, or a limited one that
    // is over.
    if (present == 0 || isLimitedAndOver(present))
        return 0;
    // The record outranks the stored choice: if the slot lists 10, 20 and 30, option 0 is stored
    // and 20 is present, the result is 1. A present material that this slot doesn't list gives -1,
    // and the option stays.
    const int position = material != present ? positionInSlot(record, boxId, present) : -1;
    return position >= 0 ? position : option;
}

void addInput(MakerUI* maker, const Entry& entry)
{
    const int boxId = entry.integer(0);
    // The cap keeps a wrong number in the configuration from creating a huge list of materials.
    const int offered = std::min(entry.integer(2), mostRepeats);
    auto* const input = engine::autoreleased(new MachineInput(boxId));
    if (maker->m_baseSprite)
        maker->m_baseSprite->addChild(input, entry.integer(1));
    // The materials have to be added before an index is set below, as the index refers to them.
    input->addInputMaterials(numbersUpTo(offered), entry.integer(3));
    input->addInputImages(entry.point(4), entry.point(5), entry.point(6), entry.point(7), entry.integer(1),
                          entry.integer(8));
    input->setPosition(0, 0);
    maker->addMachineInput(input);
    // With fewer than two materials there is nothing to choose, so the input gets no selector gear
    // and no waiting point.
    if (offered < 2)
        return input->setCurrentInputMaterialIndex(0, {});
    input->addInputSelecterGear(entry.point(9), entry.point(9));
    maker->setWaitingPoint(entry.string(11));
    input->setCurrentInputMaterialIndex(chooseMaterial(maker->m_areaData, boxId, offered, entry.integer(3)),
                                        entry.point(10));
}

// Parts and their animations

void addParts(MakerUI* maker, const Dictionary* configuration)
{
    for (const Entry& part : section(configuration, "machine_parts"))
    {
        // Record 1200 with part 3 and picture 2 gives "1200_3_2.png". The sprite is filed under
        // the part number alone, here 3, and animations refer to it by that.
        const std::string picture = std::to_string(maker->m_areaData->getId()) + "_" + std::to_string(part.integer(0)) +
                                    "_" + std::to_string(part.integer(1)) + ".png";
        maker->addSprite(part.integer(0), picture, part.point(2), part.isTrue(3), part.integer(4));
    }
}

/// "counter" times the pictures from the first to the last one.
Array* readFrames(const engine::Object* groups)
{
    Array* const frames = Array::create();
    const Entry list(groups);
    for (int i = 0; i < list.count(); ++i)
    {
        const auto* const group = dynamic_cast<Dictionary*>(list.at(i));
        auto* const range = group ? dynamic_cast<String*>(group->objectForKey("image_index")) : nullptr;
        const auto* const times = group ? dynamic_cast<String*>(group->objectForKey("counter")) : nullptr;
        // A group that lacks its range or its counter adds no pictures; the other groups still
        // count.
        if (!range || !times)
            continue;
        // The limits keep a film finite whatever the texts say: numbers stay within 0 and 1000,
        // and a group runs at most 100 times.
        const auto toPicture = [](float number) { return std::clamp(nearestInt(number), 0, lastPicture); };
        // Read without scaling, because the two values are picture numbers and not a place;
        // Entry::point would scale them.
        const Point ends = QMUtils::getPointFromString(range);
        // Ends of 1 and 3 with a counter of 2 give 1, 2, 3, 1, 2, 3. If the first number is above
        // the last, nothing is added.
        for (int round = 0; round < std::min(times->toInt(), mostRepeats); ++round)
            for (int picture = toPicture(ends.x); picture <= toPicture(ends.y); ++picture)
                frames->addObject(String::create(std::to_string(picture) + ".png"));
    }
    return frames;
}

void addAnimations(MakerUI* maker, const Dictionary* configuration)
{
    AnimationManager* const timeline = maker->getAnimationManager();
    if (!timeline)
        return;
    for (const Entry& entry : section(configuration, "machine_animation"))
    {
        const int id = entry.integer(0);
        const bool isRandom = entry.integer(1) != 0;
        // Null when no sprite was filed under the number, so addParts has to run before.
        engine::Sprite* const part = maker->getSprite(entry.integer(2));
        const auto type = static_cast<kAnimationType>(entry.integer(3));
        // The settings are a list of their own, and their layout depends on the type: a move
        // begins with a point, a visibility with "true" or another text.
        const Entry p(entry.at(4));
        // A number that matches no case adds no animation, and the loop goes on with the next
        // entry.
        switch (type)
        {
        case kAnimationTypeFrames:
            // readFrames gives bare names such as "7.png", so the record's id and the number from
            // field 1 go along separately, as "1200_3" for 1200 and 3.
            timeline->addAnimationObject(id, isRandom, type, part, readFrames(p.at(0)), p.number(2), p.number(3),
                                         p.number(4), p.integer(5), p.integer(6) != 0, p.integer(7),
                                         std::to_string(maker->m_areaData->getId()) + "_" +
                                             std::to_string(p.integer(1)));
            break;
        case kAnimationTypeMove:
            timeline->addAnimationObject(id, isRandom, type, part, p.point(0), p.number(1), p.number(2));
            break;
        case kAnimationTypePosition:
            timeline->addAnimationObject(id, isRandom, type, part, p.point(0), p.number(1));
            break;
        case kAnimationTypeVisibility:
            timeline->addAnimationObject(id, isRandom, type, part, p.isTrue(0), p.number(1));
            break;
        case kAnimationTypeStop:
            // A stop takes a number where the other types take a sprite.
            timeline->addAnimationObject(id, isRandom, type, p.integer(0), p.number(1));
            break;
        }
    }
}

// The tray

MachineOutput* addTray(MakerUI* maker, int zOrder)
{
    auto* const tray = engine::autoreleased(new MachineOutput);
    // The maker holds a counted reference, so the tray stays alive even when there is no base
    // sprite to carry it.
    maker->setMachineOutput(tray);
    if (maker->m_baseSprite)
        maker->m_baseSprite->addChild(tray, zOrder);
    tray->setPosition(0, 0);
    return tray;
}

void addConfiguredTray(MakerUI* maker, const Dictionary* configuration)
{
    constexpr int shortEntry = 10; ///< without depths
    // The configuration is used unchecked here; assembleMakerUI has already returned when there is
    // none.
    const Entry entry(configuration->objectForKey("machine_outputs"));
    // With fewer than ten fields the points and pictures would be incomplete, so no tray is made
    // at all.
    if (entry.count() < shortEntry)
        return;
    // The last three fields are optional: an entry of exactly ten fields gets depth 1 for each
    // place.
    const auto depth = [&entry](int index) { return index < entry.count() ? entry.integer(index) : 1; };
    MachineOutput* const tray = addTray(maker, entry.integer(0));
    tray->setHintPoints(entry.point(7), entry.point(8), entry.point(9));
    tray->addOutputImages({entry.string(1), entry.string(2), entry.string(3)}, entry.point(4), entry.point(5),
                          entry.point(6), depth(10), depth(11), depth(12));
}

/// Where hives and butterfly houses have their products.
struct BeesTray
{
    Point products;
    Point places[3];
};
// These points are for a sprite scale of 1 and are divided by the actual one: at a scale of 2,
// (46, 3) becomes (23, 1.5).
constexpr BeesTray hiveTray{{46, 3}, {{76, 21}, {61, 14}, {47, 6}}};
constexpr BeesTray butterflyTray{{35, 0}, {{66, 15}, {51, 8}, {37, 0}}};

void addBeesTray(MakerUI* maker, const BeesTray& places)
{
    const float scale = Zentik::CGraphicsUtil::getScaleValueForSprite();
    MachineOutput* const tray = addTray(maker, 3);
    const Point products = places.products / scale;
    // One point serves for all three hints, unlike a configured tray, which has a point for each.
    tray->setHintPoints(products, products, products);
    tray->addOutputImages({"1.png", "1.png", "1.png"}, places.places[0] / scale, places.places[1] / scale,
                          places.places[2] / scale, 1, 1, 1);
}

void addBees(MakerUI* maker)
{
    auto* const bees = engine::autoreleased(new BeesSprite(maker));
    // The maker's own reference to the bees is weak, so being its child is what keeps them alive.
    maker->addChild(bees, 15);
    maker->setBees(bees);
}

void startBeesMaker(MakerUI* maker)
{
    maker->loadInputsOutputs();
    // The guide hears of the maker last, when the tray, the contents and any bees are in place.
    CGuideService::instance()->onBeehiveRendered(maker);
}
}

void UIFactory::assembleMakerUI(MakerUI* maker)
{
    AreaData* const record = maker->m_areaData;
    // Butterfly houses have their own way to completion, without a configuration.
    if (record->getKind() == "butterfly")
        return completeSupperButterFlyHomeUI(maker);
    maker->createMakerUI();
    const auto* const configuration = dynamic_cast<Dictionary*>(QMUtils::convertToCType(record->getId()));
    // Without a configuration the maker keeps its bare picture: no inputs, no tray, and nothing is
    // loaded from the record.
    if (!configuration)
        return;
    for (const Entry& input : section(configuration, "machine_inputs"))
        addInput(maker, input);
    addParts(maker, configuration);
    addAnimations(maker, configuration);
    addConfiguredTray(maker, configuration);
    maker->loadInputsOutputs();
    maker->startRandomAnimations();
}

void UIFactory::updateMakerParts(MakerUI* maker)
{
    // Makers get their bees on paths that add no configured parts, so there is nothing to build
    // again.
    if (maker->getBees())
        return;
    const auto* const configuration = dynamic_cast<Dictionary*>(QMUtils::convertToCType(maker->m_areaData->getId()));
    // Inputs and tray are not touched and keep what they hold. The old parts must be gone by now;
    // performLightning removes them before it calls.
    addParts(maker, configuration);
    addAnimations(maker, configuration);
}

AreaBase* UIFactory::createBeeHiveWithRanchObject(AreaData* record)
{
    if (!record)
        return nullptr;
    // Both the kind and an existing animation are needed; otherwise a plain MakerUI with a still
    // picture does the work.
    const bool isAnimated = record->getKind() == "hive" && BeeMakerUI::isBeeCCBIExist(record->getId());
    MakerUI* const maker = isAnimated ? new BeeMakerUI(record) : new MakerUI(record);
    // On another player's farm the picture is enough, so tray, bees, loading and guide are left
    // out.
    if (!GlobalData::instance()->isMyFarm())
    {
        maker->createNeighborMakerUI();
        return maker;
    }
    maker->createMakerUI();
    addBeesTray(maker, hiveTray);
    // Without a positive object id the hive has just its picture and an empty tray.
    if (record->getObjectId() > 0)
    {
        addBees(maker);
        startBeesMaker(maker);
    }
    return maker;
}

AreaBase* UIFactory::createSupperButterFlyWithRanchObject(AreaData* record)
{
    if (!record)
        return nullptr;
    const bool isAnimated = record->getKind() == "butterfly" && ButtflyMakerUI::isCCBIExist(record->getId());
    MakerUI* const maker = isAnimated ? new ButtflyMakerUI(record) : new MakerUI(record);
    if (!GlobalData::instance()->isMyFarm())
    {
        maker->createNeighborMakerUI();
        return maker;
    }
    const bool isBuilt = !record->isUnderConstruction();
    if (isBuilt)
        maker->createMakerUI();
    else
        maker->createIncompleteMakerUI();
    addBeesTray(maker, butterflyTray);
    // Bees need a finished house with an object id, while the loading below runs for a site too.
    if (record->getObjectId() > 0 && isBuilt)
        addBees(maker);
    startBeesMaker(maker);
    return maker;
}

void UIFactory::completeSupperButterFlyHomeUI(MakerUI* maker)
{
    // The animated house shows its completion by itself; a plain maker simply changes to the
    // finished picture.
    if (auto* const house = dynamic_cast<ButtflyMakerUI*>(maker))
        house->playUpgradeAnimation();
    else
        maker->createMakerUI();
    addBeesTray(maker, butterflyTray);
    // The tray is added in either case, but bees, loading and guide wait for a positive object id.
    if (maker->m_areaData->getObjectId() <= 0)
        return;
    addBees(maker);
    startBeesMaker(maker);
}
