/*
 * Holds the method bodies for the output side of a machine, the counterpart of MachineInput. Apart
 * from the defaulted destructor, each is the NOT_BUILT_YET marker, with false, null or an empty
 * Point where a result is due. No queue or picture changes here, so the methods have no order to
 * keep among themselves.
 */
#include "Game/MapObject_Machine/MachineOutput.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

MachineOutput::MachineOutput()
{
    NOT_BUILT_YET;
}

MachineOutput::~MachineOutput() = default;

MakerUI* MachineOutput::getMakerUI() const
{
    NOT_BUILT_YET;
    // Null, so a caller has to test it before reaching for the maker.
    return nullptr;
}

void MachineOutput::addOutPutImagesName(const std::vector<std::string>&)
{
    NOT_BUILT_YET;
}

// Three points and then three ints follow the names. Neighbours of the same type can be swapped
// unnoticed, so compare each call with the header.
void MachineOutput::addOutputImages(const std::vector<std::string>&, const engine::Point&, const engine::Point&,
                                    const engine::Point&, int, int, int)
{
    NOT_BUILT_YET;
}

void MachineOutput::setHintPoints(const engine::Point&, const engine::Point&, const engine::Point&)
{
    NOT_BUILT_YET;
}

void MachineOutput::loadOutputsFromAreaData()
{
    NOT_BUILT_YET;
}

void MachineOutput::addProduct(const std::string&)
{
    NOT_BUILT_YET;
}

void MachineOutput::updateOutPutImages()
{
    NOT_BUILT_YET;
}

void MachineOutput::addToTaskQueue()
{
    NOT_BUILT_YET;
}

// Neither the dictionary nor the flag is read, so a null dictionary makes no difference here.
void MachineOutput::queue(engine::Dictionary*, bool)
{
    NOT_BUILT_YET;
}

bool MachineOutput::check()
{
    NOT_BUILT_YET;
    // Fixed, and so not a sign of the state of the output.
    return false;
}

engine::Point MachineOutput::getProgressBarPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Node* MachineOutput::getProductSprite(int) const
{
    NOT_BUILT_YET;
    // Null for each index, valid or not.
    return nullptr;
}

void MachineOutput::onEnter()
{
    NOT_BUILT_YET;
}

void MachineOutput::onExit()
{
    NOT_BUILT_YET;
}

bool MachineOutput::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void MachineOutput::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MachineOutput::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MachineOutput::setHoverState(bool)
{
    NOT_BUILT_YET;
}

void MachineOutput::preOutput(engine::Object*)
{
    NOT_BUILT_YET;
}

void MachineOutput::prePostOutput(engine::Object*)
{
    NOT_BUILT_YET;
}

// Takes no sender, unlike preOutput() and prePostOutput(), so it can't stand in where a callback
// with an Object parameter is expected.
void MachineOutput::postOutput()
{
    NOT_BUILT_YET;
}

void MachineOutput::updateProgressBarPosition(float)
{
    NOT_BUILT_YET;
}
