/*
 * Builds a machine on the map out of a model and a controller, which it owns and lends out as raw
 * pointers. The area record goes to the base class and to the model; the controller then gets the
 * model and the machine itself. Only the constructor and the two accessors below do such work. The
 * other methods run NOT_BUILT_YET, do not pass calls on to the model or controller, and return 0,
 * false or an empty value where a result is due.
 */
#include "Game/MapObject_NewMachine/NewMachine.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/MapObject_NewMachine/NewMachineController.h"
#include "Game/MapObject_NewMachine/NewMachineModel.h"

// Members are initialised in the order the class declares them, not in the order of this list.
// m_model must therefore be declared before m_controller, or m_model.get() would read a pointer
// that is not yet set up. The controller receives this while the machine is still being built: its
// constructor may keep the pointer, but must not call getController on it, as m_controller has no
// value until that constructor returns.
NewMachine::NewMachine(AreaData* record)
    : ContructableAreaBase(record), m_model(std::make_unique<NewMachineModel>(record)),
      m_controller(std::make_unique<NewMachineController>(m_model.get(), this))
{
    NOT_BUILT_YET;
}

// Defaulted here because destroying a unique_ptr needs the full type it points to, and the model
// and controller headers are included above. With m_model declared first, the controller is
// destroyed before the model it was given.
NewMachine::~NewMachine() = default;

// The machine keeps ownership: do not delete the result or hold it longer than the machine lives.
// The method is const, yet the pointer is not to a const model, so a const machine still lets its
// model be changed. The conversion to the interface needs NewMachineModel's full definition.
INewMachineModel* NewMachine::getModel() const
{
    return m_model.get();
}

// Lent on the same terms as the model, but as the concrete class and not as an interface, so
// callers depend on NewMachineController itself.
NewMachineController* NewMachine::getController() const
{
    return m_controller.get();
}

// Does not forward to realRandomDrop, which takes one more argument. The two are separate entry
// points.
void NewMachine::randomDrop(int, int)
{
    NOT_BUILT_YET;
}

// The argument is not checked, so an index out of range gives the same empty vector as a good one.
std::vector<int> NewMachine::getCurrRawMaterials(int) const
{
    NOT_BUILT_YET;
    return {};
}

std::vector<int> NewMachine::getCurrProduct() const
{
    NOT_BUILT_YET;
    return {};
}

// Not derived from getCurrRawMaterials. No count is compared with a capacity here.
bool NewMachine::isCurrMaterialsOverOriginCapacity() const
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachine::isCurrProductsOverOriginCapacity() const
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachine::getIsReadyForWork() const
{
    NOT_BUILT_YET;
    return false;
}

// With 0 as the only result, the value cannot tell a caller whether the machine is working;
// getIsReadyForWork does not settle it either, as it answers false.
int NewMachine::getWorkingProductID() const
{
    NOT_BUILT_YET;
    return 0;
}

void NewMachine::quickFinishWorking()
{
    NOT_BUILT_YET;
}

void NewMachine::showAutomationButton()
{
    NOT_BUILT_YET;
}

void NewMachine::hideAutomationButton()
{
    NOT_BUILT_YET;
}

void NewMachine::performAutomation()
{
    NOT_BUILT_YET;
}

bool NewMachine::isProductLocked(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachine::isAdditionProductButNotUsed(int) const
{
    NOT_BUILT_YET;
    return false;
}

void NewMachine::realRandomDrop(int, int, int)
{
    NOT_BUILT_YET;
}

void NewMachine::automationButtonClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

// Not tied to setOptionIndex: after setOptionIndex(2) this still gives 0.
int NewMachine::getOptionIndex() const
{
    NOT_BUILT_YET;
    return 0;
}

void NewMachine::setOptionIndex(int)
{
    NOT_BUILT_YET;
}

int NewMachine::getOptionProductId() const
{
    NOT_BUILT_YET;
    return 0;
}

// Neither index is used, so no range check happens here and a negative index is not reported.
int NewMachine::getMaterialIdByOptionIdx(int, int) const
{
    NOT_BUILT_YET;
    return 0;
}

// Returns strings, whereas getCurrRawMaterials returns ints, so the two lists cannot be compared
// without converting.
std::vector<std::string> NewMachine::getCurrentInputMaterialIds() const
{
    NOT_BUILT_YET;
    return {};
}

int NewMachine::getInputCurrMaterialCount(int, int) const
{
    NOT_BUILT_YET;
    return 0;
}

// Leaves the count alone: getInputCurrMaterialCount gives 0 before and after. An attempt to take
// more than there is does not show up in a result, since the method returns none.
void NewMachine::consumeInputCurrMaterial(int, int, int)
{
    NOT_BUILT_YET;
}

int NewMachine::getAllRemainingProcessingTime() const
{
    NOT_BUILT_YET;
    return 0;
}

// Returns 0 and not 1, which matters to a caller that multiplies by it: 50 times this factor is 0.
int NewMachine::getCustActMasteryFactor(bool)
{
    NOT_BUILT_YET;
    return 0;
}

void NewMachine::onClicked()
{
    NOT_BUILT_YET;
}

void NewMachine::onInputClicked(int)
{
    NOT_BUILT_YET;
}

void NewMachine::onOutputClicked()
{
    NOT_BUILT_YET;
}

void NewMachine::setEnableInputOutput(bool)
{
    NOT_BUILT_YET;
}

void NewMachine::schedulerUpdateInput()
{
    NOT_BUILT_YET;
}

// addAnimal takes no count and does not consult this method, so a caller that needs the check has
// to make it first.
bool NewMachine::canAnimalBeAdded(int)
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachine::addAnimal()
{
    NOT_BUILT_YET;
    return false;
}

void NewMachine::setAnimalCount(int)
{
    NOT_BUILT_YET;
}

void NewMachine::updateMachineAfterCombine(int, int, int, bool)
{
    NOT_BUILT_YET;
}

// The text pointer is not kept, so the caller's string need not outlive the call.
void NewMachine::updateLoadingIcon(bool, const char*)
{
    NOT_BUILT_YET;
}

void NewMachine::addProductToBase(int, int)
{
    NOT_BUILT_YET;
}

void NewMachine::checkAndAddAnimations()
{
    NOT_BUILT_YET;
}

void NewMachine::updateBatchProducingState(int)
{
    NOT_BUILT_YET;
}

void NewMachine::startBatchWorking(int)
{
    NOT_BUILT_YET;
}

void NewMachine::batchProducingFinished()
{
    NOT_BUILT_YET;
}

// Does not delete the state it is given or clear the caller's pointer to it.
void NewMachine::collectBatchProduction(CBatchProducingState*)
{
    NOT_BUILT_YET;
}

void NewMachine::onTapInBatchProducingEditMode()
{
    NOT_BUILT_YET;
}

void NewMachine::randomDropForBP(int, int, int, int)
{
    NOT_BUILT_YET;
}

void NewMachine::deductOpAnimationNewMachine(int, int)
{
    NOT_BUILT_YET;
}

// The vector is empty, so a loop over it does nothing, but indexing it is out of range.
std::vector<engine::Point> NewMachine::getMachineOutputAreaScreenPos()
{
    NOT_BUILT_YET;
    return {};
}

void NewMachine::onEnter()
{
    NOT_BUILT_YET;
}

void NewMachine::onExit()
{
    NOT_BUILT_YET;
}

void NewMachine::setHide(bool)
{
    NOT_BUILT_YET;
}

void NewMachine::addMoveSelectionPopup(bool, bool)
{
    NOT_BUILT_YET;
}

// Not const, unlike getAllRemainingProcessingTime, so it cannot be called through a const machine.
int NewMachine::remainingProcessingTime()
{
    NOT_BUILT_YET;
    return 0;
}

int NewMachine::remainingProcessingTimeInPercentage()
{
    NOT_BUILT_YET;
    return 0;
}

void NewMachine::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

void NewMachine::rotateObject()
{
    NOT_BUILT_YET;
}

bool NewMachine::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

// Decides without calling isAreaBaseTouched. A change to that hit test therefore has no effect on
// this answer.
bool NewMachine::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void NewMachine::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void NewMachine::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void NewMachine::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// An int result: 0 reads as false in a condition. useMaterial does not call this, so the check is
// left to its caller.
int NewMachine::canUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

void NewMachine::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

void NewMachine::assembleIncompleteUI()
{
    NOT_BUILT_YET;
}

void NewMachine::useAdditionToken()
{
    NOT_BUILT_YET;
}

// Neither this nor isCanCollect asks the model; false from one says nothing about the other.
bool NewMachine::isUsing()
{
    NOT_BUILT_YET;
    return false;
}

bool NewMachine::isCanCollect()
{
    NOT_BUILT_YET;
    return false;
}

// The Point is made by default and does not come from the view or the machine's place on the map.
// The full type from Geometry.h is needed to return it by value.
engine::Point NewMachine::getMachineInputScreenPositon(int)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point NewMachine::getMachineOutputScreenPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point NewMachine::getMachineOptionScreenPosition()
{
    NOT_BUILT_YET;
    return {};
}

void NewMachine::onMovedToWarehouse()
{
    NOT_BUILT_YET;
}

void NewMachine::onMovedOutFromWarehouse()
{
    NOT_BUILT_YET;
}

// The base pointer is not stored, so objectDetached has nothing from this call to undo.
void NewMachine::objectAttached(AreaBase*)
{
    NOT_BUILT_YET;
}

void NewMachine::objectDetached()
{
    NOT_BUILT_YET;
}

void NewMachine::playSkillEffect()
{
    NOT_BUILT_YET;
}

void NewMachine::stopSkillEffect()
{
    NOT_BUILT_YET;
}

// Keeps no paused flag, so calls to pause and resume need not balance here.
void NewMachine::pause()
{
    NOT_BUILT_YET;
}

void NewMachine::resume()
{
    NOT_BUILT_YET;
}

void NewMachine::onMapStateChanged(int)
{
    NOT_BUILT_YET;
}

// The float is not added up anywhere, so the method behaves the same however often it is called.
void NewMachine::updateInputNum(float)
{
    NOT_BUILT_YET;
}

void NewMachine::checkIdle()
{
    NOT_BUILT_YET;
}
