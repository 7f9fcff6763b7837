/*
 * Keeps what a machine holds, makes and has ready, and copies it back to its AreaData record with
 * saveData(). Feeding the first input also queues the product to come; startWorking() takes the
 * front of that queue, finish() uses up one piece per input and adds the product, and
 * collectProduct() moves it to the barn. Feeding, finishing and collecting each try to start the
 * next job, so the chain goes on by itself. The queues in the record must stay in step with the
 * pieces in the first input. Observers learn of changes through event codes, and commands are
 * refused during construction by refuses().
 */
#include "Game/Objects/NewMachines/NewMachineModel.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Daily/Activities/ActivityUtil.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/LargeOrders/CBatchProducingState.h"
#include "Game/Objects/PassedPercent.h"
#include "Game/Progress/Skills/SkillDataForAreaBase.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>
#include <cmath>

using engine::Array;
using engine::String;

namespace
{
constexpr int inputsWithCodes = 3;
constexpr float complete = 100;
// Stands in wherever a list is returned by reference for an input that doesn't exist, so that the
// reference stays valid.
const std::vector<int> nothing;

double now()
{
    // Start times are written from this clock too, so the two can be subtracted from each other.
    return QMGameStateController::getServerTime();
}

/// Those above 0.
std::vector<int> readIds(const Array* list)
{
    // A null list gives an empty result, so a failed cast at the caller needs no check of its own.
    std::vector<int> ids;
    for (int i = 0; list && i < list->count(); ++i)
        if (const int id = numberOf(list->objectAtIndex(i)); id > 0)
            ids.push_back(id);
    return ids;
}

void writeIds(Array* list, const std::vector<int>& ids, size_t limit)
{
    list->removeAll();
    for (size_t i = 0; i < std::min(ids.size(), limit); ++i)
        list->addObject(String::create(std::to_string(ids[i])));
}

template <class T> T frontOf(const std::vector<T>& list)
{
    // An empty list of ids gives 0, which the callers take as no product or no material.
    return list.empty() ? T() : list.front();
}

template <class T> void dropFront(std::vector<T>& list)
{
    if (!list.empty())
        list.erase(list.begin());
}

template <class T> void dropAt(std::vector<T>& list, std::ptrdiff_t place)
{
    // The queues may be shorter than the list of pieces, so a place behind the end is passed over.
    // The place must not be negative.
    if (place < static_cast<std::ptrdiff_t>(list.size()))
        list.erase(list.begin() + place);
}

void save(AreaData* record, const char* type, const char* method, engine::Dictionary* parameters = nullptr)
{
    QMGameStateController::instance()->saveAction(record, type, method, parameters, 0, 1, true);
}
}

NewMachineModel::NewMachineModel(AreaData* record) : m_record(record)
{
    // Has to come first: the number of held lists below is taken from the inputs that are read
    // here.
    readCatalogue();
    // Conditions without an item or a quantity are left out, so a remaining count is always worked
    // out from a requirement above 0.
    for (const UpgradeCond& condition : record->getCurrRequiredMaterials()->getConditions())
        if (condition.item_id > 0 && condition.qty > 0)
            m_requiredMaterials[condition.item_id] = condition.qty;
    m_currRawMaterials.resize(m_allRawMaterials.size());
    for (size_t input = 0; input < m_currRawMaterials.size(); ++input)
        m_currRawMaterials[input] =
            readIds(dynamic_cast<Array*>(record->curr_rawMaterials->objectAtIndex(static_cast<int>(input))));
    m_currProducts = readIds(record->curr_products);
    readMastery();
    chooseOption();
    // The newest product lies at the back; -1 means that the output is empty.
    m_lastProductId = m_currProducts.empty() ? -1 : m_currProducts.back();
}

NewMachineModel::~NewMachineModel() = default;

/// What the inputs take and what comes out. Tokens that lie beside the machine add recipes at the end.
void NewMachineModel::readCatalogue()
{
    // Without this a second reading would append all inputs again.
    m_allRawMaterials.clear();
    for (engine::Object* const input : *m_record->get_all_rawMaterials())
        m_allRawMaterials.push_back(readIds(dynamic_cast<Array*>(input)));
    m_allProducts = readIds(m_record->get_all_products());
    for (const int tokenId : readIds(m_record->get_all_additionTokens()))
    {
        // An id without store data gives 0 for both values and so adds nothing.
        const StoreData* const token = GlobalData::instance()->getStoreData(tokenId);
        const int material = token ? token->getIntValue("material") : 0;
        const int product = token ? token->getIntValue("product_id") : 0;
        if (material > 0 && !m_allRawMaterials.empty())
            m_allRawMaterials.front().push_back(material);
        if (product > 0)
            m_allProducts.push_back(product);
    }
}

void NewMachineModel::notifyInput(int codeOfInput0, int input)
{
    // The codes for the inputs follow one another, so input 2 sends the code of input 0 plus 2.
    // From input 3 on there is no code, and sending one would hit the code of something else.
    if (input < inputsWithCodes)
        notifyObservers(codeOfInput0 + input);
}

bool NewMachineModel::refuses()
{
    // Has an effect besides the answer: the observers are told why nothing happens. Commands
    // therefore ask this before anything else and simply return when it is true.
    if (!getIsUnderConstruction())
        return false;
    notifyObservers(NewMachineEvent::UnderConstruction);
    return true;
}

// What the machine is

void NewMachineModel::saveData()
{
    // Fills the lists inside the record but sends no action; that is left to save(). Inputs are
    // cut to m_capacity pieces, the products are written in full. An input without a list in the
    // record is skipped.
    for (int input = 0; input < getInputNum(); ++input)
        if (auto* const saved = dynamic_cast<Array*>(m_record->curr_rawMaterials->objectAtIndex(input)))
            writeIds(saved, getCurrRawMaterials(input), static_cast<size_t>(m_capacity));
    writeIds(m_record->curr_products, m_currProducts, m_currProducts.size());
}

int NewMachineModel::getID() const
{
    return m_record->getId();
}

int NewMachineModel::getOffsetX() const
{
    return m_record->getOffsetX();
}

int NewMachineModel::getOffsetY() const
{
    return m_record->getOffsetY();
}

bool NewMachineModel::getIsFlipped() const
{
    return m_record->getFlipped() != 0;
}

bool NewMachineModel::getIsUnderConstruction() const
{
    return m_record->isUnderConstruction();
}

bool NewMachineModel::getIsAutomationEnabled() const
{
    return m_record->getOp() != 0;
}

bool NewMachineModel::getIsMulti() const
{
    return std::string("1") == m_record->getStringValue("is_multi");
}

void NewMachineModel::rotate()
{
    // The record isn't touched here; only the observers are told.
    notifyObservers(NewMachineEvent::Rotated);
}

bool NewMachineModel::useAdditionToken()
{
    notifyObservers(NewMachineEvent::AdditionTokenUsed);
    return true;
}

// What it holds

bool NewMachineModel::isInputKnown(int input) const
{
    return input >= 0 && input < getInputNum();
}

int NewMachineModel::getInputNum() const
{
    // Counted from what the inputs accept, so it drops to 0 after clearAllRawMaterials() although
    // the held pieces are still there.
    return static_cast<int>(m_allRawMaterials.size());
}

void NewMachineModel::clearAllRawMaterials()
{
    m_allRawMaterials.clear();
}

const std::vector<int>& NewMachineModel::getAllRawMaterials(int input) const
{
    return isInputKnown(input) ? m_allRawMaterials[static_cast<size_t>(input)] : nothing;
}

const std::vector<int>& NewMachineModel::getCurrRawMaterials(int input) const
{
    // Checked against the held lists themselves and not with isInputKnown(), because the accepted
    // materials can be cleared while pieces are still held.
    const bool isThere = input >= 0 && static_cast<size_t>(input) < m_currRawMaterials.size();
    return isThere ? m_currRawMaterials[static_cast<size_t>(input)] : nothing;
}

bool NewMachineModel::isCurrMaterialsOverOriginCapacity() const
{
    // Exactly originCapacity pieces are not over it yet; the first one beyond counts.
    return std::any_of(m_currRawMaterials.begin(), m_currRawMaterials.end(),
                       [](const auto& materials) { return materials.size() > originCapacity; });
}

bool NewMachineModel::isCurrProductsOverOriginCapacity() const
{
    return m_currProducts.size() > originCapacity;
}

bool NewMachineModel::hasRoomForProduct() const
{
    return m_currProducts.size() < static_cast<size_t>(m_capacity);
}

bool NewMachineModel::getIsReadyForWork() const
{
    // With no inputs at all the second test is true as well; startWorking() then still refuses,
    // because it finds nothing in the first input.
    return hasRoomForProduct() && std::none_of(m_currRawMaterials.begin(), m_currRawMaterials.end(),
                                               [](const auto& materials) { return materials.empty(); });
}

bool NewMachineModel::getIsUsing() const
{
    if (getIsUnderConstruction())
        return false;
    // Automation alone is enough, even if nothing is held, made or ready.
    return getIsAutomationEnabled() || m_workingProductId > 0 || !m_currProducts.empty() ||
           std::any_of(m_currRawMaterials.begin(), m_currRawMaterials.end(),
                       [](const auto& materials) { return !materials.empty(); });
}

// Construction

const std::map<int, int>& NewMachineModel::getObtainedMaterials()
{
    // Built anew from the record each time, so materials delivered since the last call are
    // included. The result refers to the member and changes with the next call.
    m_obtainedMaterials.clear();
    for (engine::Object* const key : *m_record->obtained_materials->allKeys())
    {
        const int material = numberOf(key);
        const int count = material > 0 ? m_record->getCurrObtainedMaterialCount(material) : 0;
        if (count > 0)
            m_obtainedMaterials[material] = count;
    }
    return m_obtainedMaterials;
}

int NewMachineModel::getCanUseMaterial(int materialId, int& remainingCount)
{
    // The answer is an event code that useMaterial() can pass on to the observers as it is.
    // remainingCount is written only on the way to CanUseMaterial, so the caller has to set it
    // beforehand.
    if (!getIsUnderConstruction())
        return NewMachineEvent::NotUnderConstruction;
    const auto required = m_requiredMaterials.find(materialId);
    if (required == m_requiredMaterials.end())
        return NewMachineEvent::MaterialNotNeeded;
    const int obtained = m_record->getCurrObtainedMaterialCount(materialId);
    if (obtained >= required->second)
        return NewMachineEvent::MaterialComplete;
    // With 5 required and 2 obtained, 3 remain. It can't be 0 or less, since a complete material
    // has returned above.
    remainingCount = required->second - obtained;
    return NewMachineEvent::CanUseMaterial;
}

bool NewMachineModel::useMaterial(int materialId, int count)
{
    int remaining = 0;
    const int answer = getCanUseMaterial(materialId, remaining);
    const bool isUsed = answer == NewMachineEvent::CanUseMaterial;
    if (isUsed)
        addMaterial(*m_record, materialId, count);
    notifyObservers(isUsed ? static_cast<int>(NewMachineEvent::MaterialDelivered) : answer);
    // Checked after the delivery, so that the last missing material completes the building in the
    // same call.
    if (std::all_of(m_requiredMaterials.begin(), m_requiredMaterials.end(),
                    [this](const auto& required)
                    { return m_record->getCurrObtainedMaterialCount(required.first) >= required.second; }))
        finishBuilding();
    return isUsed;
}

bool NewMachineModel::finishBuilding()
{
    // The flag of the record stays set here. It falls in postFinishBuilding(), which leaves the
    // observers time to react to the message first.
    const bool isBuilt = getIsUnderConstruction();
    notifyObservers(isBuilt ? NewMachineEvent::AllMaterialsDelivered : NewMachineEvent::NotUnderConstruction);
    return isBuilt;
}

void NewMachineModel::postFinishBuilding()
{
    // From here on refuses() lets feeding, working and collecting through.
    m_record->setUnderConstruction(false);
}

// Feeding

void NewMachineModel::addPlaceWhileMoving(engine::Dictionary* parameters, bool isMoving) const
{
    // Adds something only for an automated machine that is being dragged on a visible map. In the
    // other cases the parameters stay as they were.
    const GameMap* const map = mapOnScreen();
    if (!isMoving || !map || !getIsAutomationEnabled())
        return;
    // The place and flip from which the move started are sent, not where the machine is hovering
    // now.
    const MapPosition& place = map->getMoveStartPos();
    parameters->setObject(String::create(std::to_string(place.x)), "x");
    parameters->setObject(String::create(std::to_string(place.y)), "y");
    parameters->setObject(String::create(std::to_string(map->getMoveStartFlip())), "flip");
}

bool NewMachineModel::addRawMaterial(int input, int materialId, bool isMoving)
{
    // The tests down to canConsumeProduct() come before any change, so a refused piece costs
    // nothing and leaves lists and queues alone.
    if (refuses() || !isInputKnown(input))
        return false;
    std::vector<int>& held = m_currRawMaterials[static_cast<size_t>(input)];
    const std::string material = std::to_string(materialId);
    if (held.size() >= static_cast<size_t>(m_capacity))
    {
        notifyInput(NewMachineEvent::Input0Full, input);
        return false;
    }
    if (!m_record->canConsumeProduct(material.c_str()))
    {
        notifyInput(NewMachineEvent::Input0LacksMaterial, input);
        return false;
    }
    // Nothing below can refuse any more: the piece has left the stock and must end up in the
    // input.
    m_record->consumeProduct(material.c_str());
    const StoreData* const product = GlobalData::instance()->getStoreData(getProductID(m_optionIndex));
    if (const int experience = product ? product->getExpForAnimAndMachine() : 0; experience > 0)
        GlobalData::instance()->addExperience(experience);
    held.push_back(materialId);
    // Only the first input decides what is made, so only its pieces get an entry in the queues.
    if (input == 0)
        queueProduct(materialId);
    saveData();

    engine::Dictionary* const parameters = actionParameters({{"raw_material", material}});
    addPlaceWhileMoving(parameters, isMoving);
    // The flag is left over from the last piece of the first input, hence the test of the input.
    // The entry at the back is the one that queueProduct() has just added, so the list isn't
    // empty.
    if (input == 0 && m_hasExtraProducts)
        parameters->setObject(String::create(m_record->queued_extra_products.back() > 0 ? "1" : "0"),
                              "hasExtraProducts");
    save(m_record, "objects", "feed_object", parameters);
    getApp()->getEventCenter()->sigGameEvent(
        QMEvent("refill_object", std::to_string(getID()), 1, ("raw_material:" + material).c_str()));
    notifyInput(NewMachineEvent::Input0Fed, input);
    showExtraInput(getCurrRawMaterials(input).size() > originCapacity);
    notifyObservers(NewMachineEvent::Fed);
    // While a job is running startWorking() refuses by itself, so feeding never replaces it.
    if (getIsReadyForWork())
        startWorking();
    return true;
}

int NewMachineModel::findRecipe(int materialId) const
{
    // The chosen recipe goes first because one material may occur in several. With materials 5, 7,
    // 5 and a piece of 5, option 2 gives 2, while option 1 falls back to the first match, 0. The
    // place found is used as the index of the product too; -1 means that no recipe takes the
    // material.
    if (getRawMaterialID(m_optionIndex) == materialId)
        return m_optionIndex;
    const std::vector<int>& materials = getAllRawMaterials(0);
    const auto found = std::find(materials.begin(), materials.end(), materialId);
    return found == materials.end() ? -1 : static_cast<int>(found - materials.begin());
}

/// Notes what a new material of the first input will become.
void NewMachineModel::queueProduct(int materialId)
{
    // Reset for each piece, because without a recipe or a byproduct record nothing below sets it.
    m_hasExtraProducts = false;
    const int recipe = findRecipe(materialId);
    // A material without a recipe is queued as 0 all the same, to keep the places in step.
    // startWorking() then looks for a product on its own.
    const int product = recipe < 0 ? 0 : getProductID(recipe);
    int byproduct = 0;
    if (recipe >= 0 && m_byproductRecord)
        byproduct =
            controllers()->getCombineController()->willProduceByProduct(product, m_byproductRecord, m_hasExtraProducts);
    m_record->queued_products.push_back(product);
    // Lists that the server has sent too short are filled up, so that the three stay side by side.
    const size_t others = m_record->queued_products.size() - 1;
    // If queued_products now has 3 entries and this list had 1, it grows to 2 with a 0, and the
    // entry for the new piece lands in third place. A list that is too long is cut in the same
    // way.
    m_record->queued_extra_products.resize(others);
    m_record->queued_extra_oids.resize(others);
    m_record->queued_extra_products.push_back(std::max(0, byproduct));
    m_record->queued_extra_oids.push_back(byproduct > 0 ? m_byproductRecord->getObjectId() : 0);
}

bool NewMachineModel::intelligentAddRawMaterial(bool isMoving)
{
    if (refuses() || m_currRawMaterials.empty())
        return false;
    // Among equally empty inputs the first one wins: with 2, 1 and 1 pieces held, input 1 is fed.
    const auto emptiest =
        std::min_element(m_currRawMaterials.begin(), m_currRawMaterials.end(),
                         [](const auto& one, const auto& other) { return one.size() < other.size(); });
    // If even the emptiest input is full, there is no room anywhere. An automated machine isn't
    // stocked up: it gets a new piece only for an input that is empty.
    if (emptiest->size() >= static_cast<size_t>(m_capacity) || (getIsAutomationEnabled() && !emptiest->empty()))
        return false;
    const int input = static_cast<int>(emptiest - m_currRawMaterials.begin());
    // The chosen option counts for the first input alone; the others take the first material on
    // their list. Without one the result is 0 and nothing is fed.
    const int material = input == 0 ? getRawMaterialID(m_optionIndex) : frontOf(getAllRawMaterials(input));
    return material > 0 && addRawMaterial(input, material, isMoving);
}

bool NewMachineModel::consumeRawMaterials()
{
    if (refuses() || m_currRawMaterials.empty() || m_workingProductId < 1)
        return false;
    const int inputs = getInputNum();
    // The inputs are checked before the first piece is taken, so a refusal leaves the held lists
    // unchanged.
    for (int input = 0; input < inputs; ++input)
        if (getCurrRawMaterials(input).empty())
        {
            notifyInput(NewMachineEvent::Input0Empty, input);
            return false;
        }
    // The queues keep their front entry here, though the first input loses its piece. addProduct()
    // still needs that entry and drops it, so the two calls belong together.
    for (std::vector<int>& materials : m_currRawMaterials)
        materials.erase(materials.begin());
    saveData();
    showExtraInput(std::any_of(m_currRawMaterials.begin(), m_currRawMaterials.end(),
                               [](const auto& materials) { return materials.size() == originCapacity; }));
    for (int input = 0; input < inputs; ++input)
        notifyInput(NewMachineEvent::Input0Consumed, input);
    return true;
}

// Time

float NewMachineModel::getCollectInSeconds() const
{
    // Here the time for one is multiplied by the total number, and no speed-up is applied.
    if (m_record->getWildHungerLevel() > 0)
        return static_cast<float>(m_record->getWildHungerCollectIn() * m_record->getWildHungerTotalNum());
    const int seconds = m_record->getCollectInTime();
    const int rate = m_baseRecord ? controllers()->getCombineController()->getSpeedUpRate(
                                        m_baseRecord->getId(), m_baseRecord->getUpgradeLevel())
                                  : 0;
    // A rate outside 1 to 99 leaves the time as it is, so it can't become zero or negative through
    // the speed-up.
    if (rate < 1 || rate > 99)
        return static_cast<float>(seconds);
    // Fractions of a second are cut off: a rate of 25 turns 130 seconds into 97.5 and so into 97.
    return std::trunc(static_cast<float>(100 - rate) / 100 * static_cast<float>(seconds));
}

float NewMachineModel::getRemainingSeconds() const
{
    // Clock and duration are both cut to whole seconds. With start 1000, duration 60 and a clock
    // of 1045.8 there are 15 seconds left; once the end has passed it stays at 0.
    const auto end = m_record->getStartTime() + static_cast<int64_t>(getCollectInSeconds());
    return static_cast<float>(std::max<int64_t>(0, end - static_cast<int64_t>(now())));
}

float NewMachineModel::getRemainingPercentage() const
{
    const int64_t whole = static_cast<int64_t>(getCollectInSeconds());
    // A duration below one second counts as done, which keeps a zero length out of the percentage.
    if (whole < 1)
        return complete;
    const auto passed = static_cast<float>(now() - static_cast<double>(m_record->getStartTime()));
    return getPassedPercent(passed, static_cast<float>(whole));
}

int NewMachineModel::getAllRemainingProcessingTime() const
{
    const bool isInBatch = controllers()->getBatchProducingController()->getContext()->isInBatchProducing(m_record);
    if (getIsUnderConstruction() || getIsAutomationEnabled() || isInBatch || !hasRoomForProduct() ||
        m_currRawMaterials.empty())
        return 0;
    // Can't wrap around, since hasRoomForProduct() was tested above. The count is how many jobs
    // can still run: the free places, limited by the scarcest input.
    size_t count = static_cast<size_t>(m_capacity) - m_currProducts.size();
    for (const std::vector<int>& materials : m_currRawMaterials)
        count = std::min(count, materials.size());
    if (count < 1)
        return 0;
    // One of the jobs is the current one and adds only its rest, the others their full time. With
    // 2 free places, inputs of 3 and 5 pieces, 60 seconds per job and 15 left, the result is 60 +
    // 15 = 75.
    return static_cast<int>(getCollectInSeconds() * static_cast<float>(count - 1)) +
           static_cast<int>(getRemainingSeconds());
}

// Work

bool NewMachineModel::startWorking()
{
    // An id above 0 marks a running job, so a second call changes nothing. The other inputs aren't
    // tested here; finish() does that when the job ends.
    if (refuses() || m_workingMaterialId > 0 || m_workingProductId > 0 || getCurrRawMaterials(0).empty())
        return false;
    const int material = getCurrRawMaterials(0).front();
    // What was fixed at feeding time is made, even if the player has chosen another option since.
    int product = frontOf(m_record->queued_products);
    // Reached with an empty queue or an entry of 0. The product is then found through the place of
    // the material in the first input.
    if (product < 1)
    {
        const std::vector<int>& materials = getAllRawMaterials(0);
        const auto found = std::find(materials.begin(), materials.end(), material);
        product = found == materials.end() ? 0 : getProductID(static_cast<int>(found - materials.begin()));
    }
    if (product < 1)
        return false;
    m_workingMaterialId = material;
    m_workingProductId = product;
    // What was in work when the game was left goes on from its old start.
    if (m_record->getStartTime() < 1)
    {
        // A factor below 1 shortens the job by setting its start back. With a factor of 0.75, 100
        // seconds and a clock of 1000, the start becomes 975 and 75 seconds remain.
        const double gained = (1 - ActivityUtil::getAnimalMachineCostTimeFactor()) * getCollectInSeconds();
        m_record->setStartTime(static_cast<int64_t>(now() - gained));
    }
    notifyObservers(NewMachineEvent::WorkStarted);
    return true;
}

void NewMachineModel::endWork()
{
    // Anything below 1 means idle. The start time has to go as well, or the next startWorking()
    // would take it for a job to be continued.
    m_workingMaterialId = m_workingProductId = -1;
    m_record->setStartTime(0);
}

bool NewMachineModel::finish(int code)
{
    if (refuses() || m_workingProductId < 1)
        return false;
    // Without room, or with an input that a large order has emptied, nothing is used up and nothing made.
    if (hasRoomForProduct() && consumeRawMaterials())
        addProduct();
    // Must come after the two calls above, which both need m_workingProductId, and before
    // startWorking() below, which refuses while a job is set. The job ends even when nothing was
    // made.
    endWork();
    notifyObservers(code);
    if (getIsReadyForWork())
        startWorking();
    return true;
}

bool NewMachineModel::finishWorking()
{
    return finish(NewMachineEvent::WorkFinished);
}

bool NewMachineModel::quickFinishWorking()
{
    return finish(NewMachineEvent::WorkFinishedAtOnce);
}

bool NewMachineModel::addProduct()
{
    if (refuses())
        return false;
    if (!hasRoomForProduct())
    {
        notifyObservers(NewMachineEvent::OutputFull);
        return false;
    }
    if (m_workingProductId < 1)
        return false;
    // The id is copied before endWork() clears it, so this can only be called while a job is set.
    m_currProducts.push_back(m_workingProductId);
    dropFront(m_record->queued_products);
    addByproduct();
    // Dropped only after addByproduct(), so that during that call the front entries still belong
    // to this product.
    dropFront(m_record->queued_extra_products);
    dropFront(m_record->queued_extra_oids);
    m_lastProductId = m_workingProductId;
    saveData();
    notifyObservers(NewMachineEvent::OutputChanged);
    showExtraOutput(isCurrProductsOverOriginCapacity());
    return true;
}

// Collecting

bool NewMachineModel::collectProduct(bool isMoving)
{
    if (refuses())
        return false;
    if (m_currProducts.empty())
    {
        notifyObservers(NewMachineEvent::OutputEmpty);
        return false;
    }
    const int masteryFactor = getCustActMasteryFactor(true);
    // The newest product is taken first, the one that also lies last in the saved list.
    const int productId = m_currProducts.back();
    const StoreData* const product = GlobalData::instance()->getStoreData(productId);
    if (!product)
        return false;
    // Tested before anything moves, so the product stays in the output. The result is true
    // although nothing was collected, which is why performAutomation() compares the number of
    // products.
    if (product->isInLabBarn() &&
        controllers()->getLabBarnController()->getAvailableCapacity() < m_record->getMoveTobarFactor())
    {
        notifyObservers(NewMachineEvent::LabBarnFull);
        return true;
    }
    m_record->moveToBarn(std::to_string(productId).c_str(), 1);
    addProductToBase(productId, 1);
    // Comes before saveData() and the parameters, so the record and remain_product_num already
    // lack the product: 3 in the output are reported as 2.
    m_currProducts.pop_back();
    saveData();

    engine::Dictionary* const parameters =
        actionParameters({{"last_product", std::to_string(productId)},
                          {"remain_product_num", std::to_string(m_currProducts.size())},
                          {"randhit", masteryFactor > 1 ? "1" : "0"}});
    addPlaceWhileMoving(parameters, isMoving);
    if (m_record->getOutOfNowhereLevel() > 0)
        addSkillProducts(productId, parameters);
    save(m_record, "items", "collect_product", parameters);
    notifyObservers(NewMachineEvent::OutputChanged);
    notifyObservers(NewMachineEvent::OutputTaken);
    showExtraOutput(m_currProducts.size() >= originCapacity);
    notifyObservers(NewMachineEvent::ProductCollected); // the last product is still the one that was taken
    m_lastProductId = m_currProducts.empty() ? -1 : m_currProducts.back();
    // Taking a product makes room, so a machine that stood still with a full output goes on here.
    if (getIsReadyForWork())
        startWorking();
    return true;
}

/// A skill may add something to what was collected. The script gives items in groups of three, after one for the
/// product.
void NewMachineModel::addSkillProducts(int productId, engine::Dictionary* parameters)
{
    constexpr int groupSize = 3;
    const auto add = [parameters](const char* name, int value)
    { parameters->setObject(String::create(std::to_string(value)), name); };
    // Filled by the call below and read afterwards as groups of item, count and skill.
    const engine::Ref<Array> drops(Array::create());
    add("skill_id", SkillIdOutOfNowhere);
    SkillManager::sharedInstance()->tryCollectRandomDrop(m_record->getObjectId(), getID(), productId, 1,
                                                         SkillIdOutOfNowhere, m_record->getOutOfNowhereLevel(), drops,
                                                         false);
    int active = 0;
    // Starts behind the group of the product and wants whole groups: with 9 entries it reads those
    // at 3 and 6, with 8 only the one at 3.
    for (int i = groupSize; i + groupSize <= drops->count(); i += groupSize)
    {
        const int itemId = numberOf(drops->objectAtIndex(i));
        const int count = numberOf(drops->objectAtIndex(i + 1));
        const int skill = numberOf(drops->objectAtIndex(i + 2));
        if (skill < 1 || itemId < 1)
            continue;
        // The first group is reported as the rare seed, and of the later ones the first valid item
        // as the active product. This stands before the test of the count, so a drop with a count
        // of 0 is still reported but not stored.
        if (i == groupSize)
        {
            add("has_rare_seed", count);
            add("rare_seed_skill_id", skill);
        }
        else if (active == 0)
            add("active_product", active = itemId);
        if (count < 1)
            continue;
        const std::string item = std::to_string(itemId);
        m_skillProducts[itemId] = count;
        m_record->moveToBarn(item.c_str(), count);
        getApp()->getEventCenter()->sigGameEvent(QMEvent("collect_product", item, count));
    }

    // The object reads the skill's data again whenever it comes onto the map.
    SkillDataForAreaBase* const skills = SkillDataForAreaBase::getInstace();
    const int objectId = m_record->getObjectId();
    // One use is gone with each collection, whether something dropped or not. From 2 it goes to 1,
    // which is kept; from 1 it goes to 0, which ends the skill.
    const int left = m_record->getOutOfNowhereNum() - 1;
    m_record->setOutOfNowhereNum(left);
    if (left < 1)
    {
        // Data and level are both removed, otherwise the object could get the used-up skill back
        // when it reads them again.
        skills->removeData(objectId, SkillIdOutOfNowhere);
        skills->setAreaBaseSkillLevel(objectId, SkillIdOutOfNowhere, 0);
    }
    else if (skills->hasData(objectId, SkillIdOutOfNowhere))
        skills->setSkillData(objectId, SkillIdOutOfNowhere, "collect_num", left);
}

// Automation

bool NewMachineModel::toggleAutomation()
{
    if (refuses())
        return false;
    m_record->setOp(getIsAutomationEnabled() ? 0 : 1);
    // Sent after the switch, so the record already carries the new setting.
    save(m_record, "automation", "toggle_automation");
    notifyObservers(NewMachineEvent::AutomationToggled);
    return true;
}

bool NewMachineModel::performAutomation(bool isMoving)
{
    // Runs only on the player's own farm. Later on, true means that automation is on, not that
    // something was done: having nothing to pay with also gives true.
    if (!GlobalData::instance()->isMyFarm() || refuses())
        return false;
    if (!getIsAutomationEnabled())
    {
        notifyObservers(NewMachineEvent::AutomationIsOff);
        return false;
    }
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    const auto pay = [this, player]
    {
        player->deductOP(1, true);
        notifyObservers(NewMachineEvent::AutomationPaid);
    };
    if (player->getOP() < 1)
        return true;
    const size_t products = m_currProducts.size();
    if (collectProduct(isMoving) && m_currProducts.size() < products) // a full barn costs nothing
        pay();
    // Collecting may have spent the last point or started a job, so both are tested again. With 1
    // point left, a product is collected and nothing is fed.
    if (m_workingProductId < 1 && player->getOP() > 0 && intelligentAddRawMaterial(isMoving))
        pay();
    return true;
}

// Animals

int NewMachineModel::getCurrentAnimals() const
{
    return m_record->getAnimals();
}

bool NewMachineModel::addAnimal()
{
    // A full machine shows a tip and changes nothing, neither in the record nor for the observers.
    if (getCurrentAnimals() >= m_record->getMaxAnimals())
    {
        showHudTip(getApp()->getLocalizationManager()->getStringWithString("popup_this_coop_full",
                                                                           m_record->getName().c_str()));
        return false;
    }
    m_record->setAnimals(getCurrentAnimals() + 1);
    // While a gift is being used the animal is counted, but no action is saved from here.
    if (!CGiftService::instance()->isUsingGiftToGrand())
        save(m_record, "objects", "add_animal");
    notifyObservers(NewMachineEvent::WorkTimeChanged);
    notifyObservers(NewMachineEvent::AnimalsChanged);
    return true;
}

void NewMachineModel::setAnimalCount(int count)
{
    // Takes the count as given: no maximum is checked and no action is saved, unlike in
    // addAnimal().
    m_record->setAnimals(count);
    notifyObservers(NewMachineEvent::Refresh);
}

// Batches

void NewMachineModel::updateBatchProducingState(int state)
{
    // A running batch needs no message. For the other states only the observers are told; the
    // lists of this model aren't changed here.
    if (state == BatchRuns)
        return;
    for (int input = 0; input < getInputNum(); ++input)
        notifyInput(NewMachineEvent::Input0Consumed, input);
    notifyObservers(NewMachineEvent::WorkFinishedAtOnce);
    if (state == BatchReady)
        showExtraInput(true);
    // The output is announced as changed only when the batch has been collected, not when it
    // becomes ready.
    if (state != BatchCollected)
        return;
    notifyObservers(NewMachineEvent::OutputChanged);
    notifyObservers(NewMachineEvent::OutputTaken);
}

int NewMachineModel::getMaterialOfRecipe(int input, int recipe) const
{
    return CBatchProducingState::chooseMaterial(getAllRawMaterials(input), recipe);
}

int NewMachineModel::getInputCurrMaterialCount(int input, int recipe) const
{
    const std::vector<int>& held = getCurrRawMaterials(input);
    // Counts just the material that this recipe takes from the input. With 5, 7, 5 held and 5
    // wanted the result is 2.
    return static_cast<int>(std::count(held.begin(), held.end(), getMaterialOfRecipe(input, recipe)));
}

void NewMachineModel::consumeInputCurrMaterial(int input, int recipe, int count)
{
    if (!isInputKnown(input))
        return;
    std::vector<int>& held = m_currRawMaterials[static_cast<size_t>(input)];
    const int material = getMaterialOfRecipe(input, recipe);
    // Takes the pieces from the front and stops when none is left, so fewer than count may go; the
    // caller isn't told.
    for (; count > 0; --count)
    {
        const auto found = std::find(held.begin(), held.end(), material);
        if (found == held.end())
            break;
        // The entries at the same place leave the queues too, or the pieces behind would turn into
        // the wrong products. With 5, 7, 5 held and 7 wanted, place 1 goes from all three. This
        // has to come before the erase, which makes found invalid.
        if (input == 0)
            for (std::vector<int>* const queue :
                 {&m_record->queued_products, &m_record->queued_extra_products, &m_record->queued_extra_oids})
                dropAt(*queue, found - held.begin());
        held.erase(found);
    }
    // Saved and announced once after the loop, also when no piece was found.
    saveData();
    notifyInput(NewMachineEvent::Input0Consumed, input);
}
