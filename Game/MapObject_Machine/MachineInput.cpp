/*
 * Holds the method bodies for the input side of a machine. Apart from the defaulted destructor,
 * each is the NOT_BUILT_YET marker, with false, 0, null or an empty Point where a result is due.
 * No method here calls another or touches a member.
 */
#include "Game/MapObject_Machine/MachineInput.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

MachineInput::MachineInput(int)
{
    NOT_BUILT_YET;
}

// Pictures and other members end by their own destructors, with no manual release.
MachineInput::~MachineInput() = default;

int MachineInput::getIdForCurrentInputAnimation() const
{
    NOT_BUILT_YET;
    return 0;
}

void MachineInput::setCurrentInputMaterialIndex(int, const engine::Point&)
{
    NOT_BUILT_YET;
}

MakerUI* MachineInput::getMakerUI() const
{
    NOT_BUILT_YET;
    // Null, as with the two sprite getters below; test the result before using it.
    return nullptr;
}

engine::Sprite* MachineInput::getHintSprite() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* MachineInput::getMaterialImage() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void MachineInput::addInputMaterials(const std::vector<std::string>&, int)
{
    NOT_BUILT_YET;
}

// Four points in a row and then two ints, all told apart only by position. Check the order against
// the header when adding a call, as a swap compiles.
void MachineInput::addInputImages(const engine::Point&, const engine::Point&, const engine::Point&,
                                  const engine::Point&, int, int)
{
    NOT_BUILT_YET;
}

void MachineInput::addInputSelecterGear(const engine::Point&, const engine::Point&)
{
    NOT_BUILT_YET;
}

void MachineInput::loadInputsFromAreaData()
{
    NOT_BUILT_YET;
}

void MachineInput::updateInPutImages(bool)
{
    NOT_BUILT_YET;
}

void MachineInput::materialUsed()
{
    NOT_BUILT_YET;
}

void MachineInput::consumeProduct()
{
    NOT_BUILT_YET;
}

void MachineInput::showFalseInputMessage(int)
{
    NOT_BUILT_YET;
}

void MachineInput::showInputFullMessage(int)
{
    NOT_BUILT_YET;
}

// Returned by value, so the full Point type is needed here and not only a declaration.
engine::Point MachineInput::getProgressBarPosition()
{
    NOT_BUILT_YET;
    return {};
}

// Three C strings in a row; their order is the only thing that tells them apart.
void MachineInput::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void MachineInput::onEnter()
{
    NOT_BUILT_YET;
}

void MachineInput::onExit()
{
    NOT_BUILT_YET;
}

bool MachineInput::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    // The same answer for each touch, wherever it lands.
    return false;
}

void MachineInput::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MachineInput::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void MachineInput::preInput(engine::Object*)
{
    NOT_BUILT_YET;
}

void MachineInput::postInput(engine::Object*)
{
    NOT_BUILT_YET;
}

// The float is not read, so the call doesn't depend on the time between two updates.
void MachineInput::updateProgressBarPosition(float)
{
    NOT_BUILT_YET;
}

void MachineInput::setIconImage(const char*)
{
    NOT_BUILT_YET;
}

void MachineInput::startDownloadCall(int)
{
    NOT_BUILT_YET;
}
