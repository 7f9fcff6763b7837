/*
 * Defines the core members of the machine's model; its plug-in and recipe members are in two other
 * source files that include the same header. The constructor takes over the area record, the one
 * thing stored here. The remaining bodies with a result give false, 0 or an empty container, and
 * the container getters return references to static locals shared by all models. Many names match
 * those of NewMachineController, but some signatures differ, so the calls are not interchangeable.
 */
#include "Game/MapObject_NewMachine/NewMachineModel.h"

#include "Engine/Platform/NotBuiltYet.h"

// The record goes into the member before the body runs and is not checked for null.
NewMachineModel::NewMachineModel(AreaData* record) : m_record(record)
{
    NOT_BUILT_YET;
}

// Defaulted, so it makes no call to saveData or notifyObservers; whoever needs either must call it
// before the model goes.
NewMachineModel::~NewMachineModel() = default;

void NewMachineModel::registerObserver(INewMachineObserver*)
{
    NOT_BUILT_YET;
}

void NewMachineModel::removeObserver(INewMachineObserver*)
{
    NOT_BUILT_YET;
}

void NewMachineModel::notifyObservers(int)
{
    NOT_BUILT_YET;
}

void NewMachineModel::saveData()
{
    NOT_BUILT_YET;
}

int NewMachineModel::getID() const
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineModel::getOffsetX() const
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineModel::getOffsetY() const
{
    NOT_BUILT_YET;
    return 0;
}

bool NewMachineModel::getIsFlipped() const
{
    NOT_BUILT_YET;
    return false;
}

int NewMachineModel::getCanUseMaterial(int, int&)
{
    NOT_BUILT_YET;
    // The reference parameter is left untouched, so the caller has to initialize its variable: one
    // that held 4 still holds 4 after the call.
    return 0;
}

bool NewMachineModel::getIsUnderConstruction() const
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineModel::getIsAutomationEnabled() const
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineModel::getIsMulti() const
{
    NOT_BUILT_YET;
    return false;
}

int NewMachineModel::getInputNum() const
{
    NOT_BUILT_YET;
    // A count of 0 makes loops over the inputs end before their first pass.
    return 0;
}

int NewMachineModel::getRawMaterialID(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineModel::getProductID(int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool NewMachineModel::getIsUsing() const
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineModel::getIsReadyForWork() const
{
    NOT_BUILT_YET;
    return false;
}

float NewMachineModel::getCollectInSeconds() const
{
    NOT_BUILT_YET;
    return 0;
}

float NewMachineModel::getRemainingSeconds() const
{
    NOT_BUILT_YET;
    return 0;
}

float NewMachineModel::getRemainingPercentage() const
{
    NOT_BUILT_YET;
    // A plain 0 with no division behind it, so a total time of zero needs no special case here.
    return 0;
}

void NewMachineModel::clearAllRawMaterials()
{
    NOT_BUILT_YET;
}

const std::vector<int>& NewMachineModel::getAllRawMaterials(int) const
{
    // Static so that the returned reference stays valid after the call. The input is not looked
    // at, so one vector serves them all.
    NOT_BUILT_YET;
    static std::vector<int> none;
    return none;
}

const std::vector<int>& NewMachineModel::getCurrRawMaterials(int) const
{
    NOT_BUILT_YET;
    static std::vector<int> none;
    return none;
}

// Not const, so code holding a const model cannot call it, though the map it returns is const.
const std::map<int, int>& NewMachineModel::getObtainedMaterials()
{
    NOT_BUILT_YET;
    static std::map<int, int> none;
    return none;
}

bool NewMachineModel::isCurrMaterialsOverOriginCapacity() const
{
    NOT_BUILT_YET;
    // False means that the capacity is not exceeded, so here it is the ordinary answer and not a
    // failure.
    return false;
}

bool NewMachineModel::isCurrProductsOverOriginCapacity() const
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineModel::updateBatchProducingState(int)
{
    NOT_BUILT_YET;
}

// The controller's counterpart is called getCurAnimalsCount, so a search for one name misses the
// other.
int NewMachineModel::getCurrentAnimals() const
{
    NOT_BUILT_YET;
    return 0;
}

void NewMachineModel::rotate()
{
    NOT_BUILT_YET;
}

bool NewMachineModel::useMaterial(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineModel::finishBuilding()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineModel::useAdditionToken()
{
    NOT_BUILT_YET;
    return false;
}

void NewMachineModel::postFinishBuilding()
{
    NOT_BUILT_YET;
}

bool NewMachineModel::toggleAutomation()
{
    NOT_BUILT_YET;
    return false;
}

// Takes a bool that the controller's performAutomation lacks, as addRawMaterial,
// intelligentAddRawMaterial and collectProduct do here, so the controller's arguments alone do not
// make up a call.
bool NewMachineModel::performAutomation(bool)
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineModel::addRawMaterial(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineModel::intelligentAddRawMaterial(bool)
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineModel::consumeRawMaterials()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineModel::addProduct()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineModel::collectProduct(bool)
{
    NOT_BUILT_YET;
    // Reports that nothing was collected, and no member has been changed on the way.
    return false;
}

bool NewMachineModel::startWorking()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineModel::finishWorking()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineModel::quickFinishWorking()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachineModel::addAnimal()
{
    NOT_BUILT_YET;
    // A caller that tracks the number of animals must not count one up on false.
    return false;
}

void NewMachineModel::setAnimalCount(int)
{
    NOT_BUILT_YET;
}

int NewMachineModel::getAllRemainingProcessingTime() const
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachineModel::getInputCurrMaterialCount(int, int) const
{
    NOT_BUILT_YET;
    return 0;
}

// Takes three ints and returns nothing, so neither swapped arguments nor a shortage shows at the
// call; getInputCurrMaterialCount is the query to ask beforehand.
void NewMachineModel::consumeInputCurrMaterial(int, int, int)
{
    NOT_BUILT_YET;
}
