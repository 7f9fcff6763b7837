/*
 * Defines the shared airship object: its flights, arrivals, collecting of products and clicks. The
 * constructor does the real set-up, making a level-up context, giving it its levels and
 * registering the trigger as its callback. The other bodies, apart from sharedInstance() and the
 * destructor, go through NOT_BUILT_YET and return an empty value where one is due. The level-up
 * methods of the same class are defined in AirShipTriggerLevelup.cpp.
 */
#include "Game/OuterMapObject/AirShipTrigger.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/MapObject/Upgrade/CLevelupContext.h"
#include "Library/Util/Lasting.h"

AirShipTrigger* AirShipTrigger::sharedInstance()
{
    // Set up once, on the first call, and guarded by the language against threads arriving
    // together.
    static Zentik::Lasting<AirShipTrigger> one;
    return one.get();
}

// The context is made in the initialiser list, so m_levelupContext is filled before the body calls
// through it.
AirShipTrigger::AirShipTrigger() : m_levelupContext(engine::Ref<CLevelupContext>::adopt(new CLevelupContext))
{
    // Initial and current level start out equal at 2, so the context begins with 2 - 2 = 0 levels
    // gained. A change to one start value calls for a look at the other.
    m_levelupContext->setInitLevel(2);
    m_levelupContext->setCurrentLevel(2);
    // Comes after both levels are set, so the context doesn't yet have this pointer while they
    // change. The constructor is still running here, and the trigger must stay alive as long as
    // the context may call it back.
    m_levelupContext->setFeatureLevelupCallback(this);
}

AirShipTrigger::~AirShipTrigger() = default;

bool AirShipTrigger::init()
{
    NOT_BUILT_YET;
    return false;
}

void AirShipTrigger::airShipFlyAway()
{
    NOT_BUILT_YET;
}

void AirShipTrigger::airShipFlyBack()
{
    NOT_BUILT_YET;
}

void AirShipTrigger::onAirTransferArrived(int, int, int, int, int, int)
{
    NOT_BUILT_YET;
}

// Takes seven ints in a row, where onAirTransferArrived() and getToken() take six. The compiler
// checks their number but not their order.
void AirShipTrigger::setCurrentStatus(int, int, int, int, int, int, int)
{
    NOT_BUILT_YET;
}

// The second argument is a reference to the caller's own record. Nothing is written to it here, so
// it keeps what it held before the call.
void AirShipTrigger::getShipStatus(int, shipData&) const
{
    NOT_BUILT_YET;
}

void AirShipTrigger::setInActivityMode(bool)
{
    NOT_BUILT_YET;
}

std::string AirShipTrigger::getToken(int, int, int, int, int, int)
{
    NOT_BUILT_YET;
    return {};
}

void AirShipTrigger::__openAirShipTpUI()
{
    NOT_BUILT_YET;
}

void AirShipTrigger::openAirShipTpUIWithParams(int, int)
{
    NOT_BUILT_YET;
}

bool AirShipTrigger::hasReceivedProducts()
{
    NOT_BUILT_YET;
    return false;
}

void AirShipTrigger::tryReceive()
{
    NOT_BUILT_YET;
}

void AirShipTrigger::collectAllProducts()
{
    NOT_BUILT_YET;
}

void AirShipTrigger::closeCollectPanel()
{
    NOT_BUILT_YET;
}

void AirShipTrigger::onEnter()
{
    NOT_BUILT_YET;
}

void AirShipTrigger::onExit()
{
    NOT_BUILT_YET;
}

bool AirShipTrigger::isTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool AirShipTrigger::isUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

void AirShipTrigger::onClicked()
{
    NOT_BUILT_YET;
}

void AirShipTrigger::onClickedIfLocked()
{
    NOT_BUILT_YET;
}

void AirShipTrigger::onClickedIfUnlocked()
{
    NOT_BUILT_YET;
}

bool AirShipTrigger::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void AirShipTrigger::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void AirShipTrigger::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

engine::Point AirShipTrigger::getAirshipOffset() const
{
    NOT_BUILT_YET;
    return {};
}

void AirShipTrigger::showArrivalTips(float)
{
    NOT_BUILT_YET;
}

void AirShipTrigger::flyToBarn(float)
{
    NOT_BUILT_YET;
}
