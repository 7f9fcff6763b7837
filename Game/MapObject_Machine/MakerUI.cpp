/*
 * Defines the core of MakerUI: creation, inputs and outputs, production, animals, touches and
 * material use. Apart from the constructor, which hands the area record to its base, the bodies
 * run NOT_BUILT_YET and give back 0, false, null or an empty value. The setters store nothing that
 * the getters read. The class's automation methods and its batch and effect methods are defined in
 * two further source files, so a change to the class touches three.
 */
#include "Game/MapObject_Machine/MakerUI.h"

#include "Engine/Platform/NotBuiltYet.h"

// The record's only use is here, in the base class constructor, which finishes before this body
// starts.
MakerUI::MakerUI(AreaData* record) : ContructableAreaBase(record)
{
    NOT_BUILT_YET;
}

MakerUI::~MakerUI() = default;

void MakerUI::createMakerUI()
{
    NOT_BUILT_YET;
}

void MakerUI::createNeighborMakerUI()
{
    NOT_BUILT_YET;
}

void MakerUI::createIncompleteMakerUI()
{
    NOT_BUILT_YET;
}

void MakerUI::addMachineInput(MachineInput*)
{
    NOT_BUILT_YET;
}

void MakerUI::setMachineOutput(MachineOutput*)
{
    NOT_BUILT_YET;
}

// Not paired with setMachineOutput: after a call to that setter this still returns null, so test
// the pointer first.
MachineOutput* MakerUI::getMachineOutput() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void MakerUI::addSprite(int, const std::string&, const engine::Point&, bool, int)
{
    NOT_BUILT_YET;
}

// The id is not looked up, so an id just given to addSprite also comes back as null.
engine::Sprite* MakerUI::getSprite(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

AnimationManager* MakerUI::getAnimationManager() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void MakerUI::setBees(BeesSprite*)
{
    NOT_BUILT_YET;
}

// Returns null whether or not setBees was called before.
BeesSprite* MakerUI::getBees() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void MakerUI::loadInputsOutputs()
{
    NOT_BUILT_YET;
}

void MakerUI::startRandomAnimations()
{
    NOT_BUILT_YET;
}

void MakerUI::startProduct()
{
    NOT_BUILT_YET;
}

void MakerUI::finishProduct()
{
    NOT_BUILT_YET;
}

// Changes nothing and does not call startProduct. With false as the only answer, a caller that
// uses it as a condition never enters the branch.
bool MakerUI::shouldStartInputProcess()
{
    NOT_BUILT_YET;
    return false;
}

void MakerUI::stopProduction()
{
    NOT_BUILT_YET;
}

int MakerUI::getAvailableInputNum() const
{
    NOT_BUILT_YET;
    return 0;
}

int MakerUI::getAllRemainingProcessingTime()
{
    NOT_BUILT_YET;
    return 0;
}

// Gives an empty string, not a null pointer, so the result can be used as a string at once but
// must be tested with empty() before it serves as an id.
std::string MakerUI::getCurrentOutputId() const
{
    NOT_BUILT_YET;
    return {};
}

std::vector<std::string> MakerUI::getInputIds() const
{
    NOT_BUILT_YET;
    return {};
}

// The ids are strings here, while canUseMaterial and useMaterial take ints, so a caller has to
// convert between the two forms.
std::vector<std::string> MakerUI::getCurrentInputMaterialIds() const
{
    NOT_BUILT_YET;
    return {};
}

std::string MakerUI::getOutPutProductId() const
{
    NOT_BUILT_YET;
    return {};
}

// Null is the only result, so a caller must check it before reaching through it.
MachineInput* MakerUI::checkAndGetMachineInput()
{
    NOT_BUILT_YET;
    return nullptr;
}

void MakerUI::updateAnimals()
{
    NOT_BUILT_YET;
}

// Does not ask canAnimalBeAdded first. The two answer separately, both with false.
bool MakerUI::addAnimal()
{
    NOT_BUILT_YET;
    return false;
}

bool MakerUI::canAnimalBeAdded(int)
{
    NOT_BUILT_YET;
    return false;
}

void MakerUI::playSpecificAudio()
{
    NOT_BUILT_YET;
}

void MakerUI::onEnter()
{
    NOT_BUILT_YET;
}

void MakerUI::onExit()
{
    NOT_BUILT_YET;
}

void MakerUI::setHide(bool)
{
    NOT_BUILT_YET;
}

int MakerUI::remainingProcessingTime()
{
    NOT_BUILT_YET;
    return 0;
}

// Not worked out from remainingProcessingTime. Both give 0, so there is no division here that a
// zero total could upset.
int MakerUI::remainingProcessingTimeInPercentage()
{
    NOT_BUILT_YET;
    return 0;
}

int MakerUI::remainingLimitedProcessingTimeInPercentage()
{
    NOT_BUILT_YET;
    return 0;
}

bool MakerUI::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void MakerUI::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MakerUI::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MakerUI::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// Returns an int, not a bool. The 0 reads as false in a condition and as nothing usable in a sum.
int MakerUI::canUseMaterial(int)
{
    NOT_BUILT_YET;
    return 0;
}

void MakerUI::useMaterial(int, int)
{
    NOT_BUILT_YET;
}

void MakerUI::assembleIncompleteUI()
{
    NOT_BUILT_YET;
}

// Independent of isCanCollect: both can be false together, so one must not be read as the opposite
// of the other.
bool MakerUI::isUsing()
{
    NOT_BUILT_YET;
    return false;
}

bool MakerUI::isCanCollect()
{
    NOT_BUILT_YET;
    return false;
}

void MakerUI::doComplexMakerTapActions()
{
    NOT_BUILT_YET;
}
