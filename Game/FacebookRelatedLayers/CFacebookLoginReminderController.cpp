/*
 * Backs the login panels: LoginPromptLayer reaches this controller through CControllerManager,
 * asks it for the button text and tells it to connect. Apart from the defaulted destructor, the
 * methods run the NOT_BUILT_YET marker, and the text getters then return empty strings.
 */
#include "Game/FacebookRelatedLayers/CFacebookLoginReminderController.h"

#include "Engine/Platform/NotBuiltYet.h"

CFacebookLoginReminderController::CFacebookLoginReminderController()
{
    NOT_BUILT_YET;
}

CFacebookLoginReminderController::~CFacebookLoginReminderController() = default;

void CFacebookLoginReminderController::showReminder()
{
    NOT_BUILT_YET;
}

void CFacebookLoginReminderController::closeReminder()
{
    NOT_BUILT_YET;
}

void CFacebookLoginReminderController::showTips()
{
    NOT_BUILT_YET;
}

void CFacebookLoginReminderController::closeTips()
{
    NOT_BUILT_YET;
}

// LoginPromptLayer calls this when its connect button is pressed and closes itself right after, so
// the call must not count on the panel staying open.
void CFacebookLoginReminderController::connect()
{
    NOT_BUILT_YET;
}

std::string CFacebookLoginReminderController::getReminderTitleText() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFacebookLoginReminderController::getReminderDescriptionText() const
{
    NOT_BUILT_YET;
    return {};
}

// LoginPromptLayer::initMenu() reads an empty text as a sign to hide the connect button, so the
// result decides more than the caption.
std::string CFacebookLoginReminderController::getConnectButtonText() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFacebookLoginReminderController::getTipsTitleText() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFacebookLoginReminderController::getTips1Text() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFacebookLoginReminderController::getTips2Text() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFacebookLoginReminderController::getTips3Text() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFacebookLoginReminderController::getTips4Text() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CFacebookLoginReminderController::getTips5Text() const
{
    NOT_BUILT_YET;
    return {};
}
