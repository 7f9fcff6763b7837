/*
 * Polls a delegate once a second while the node is in the scene, and turns its answers into a
 * fraction and a clock text. The subclass draws in updateProgress(), whose true result ends the
 * polling, as leaving the scene does.
 */
#include "Game/Objects/Building/ProgressInterface.h"

#include "Engine/Text/Label.h"

#include <iomanip>
#include <sstream>

ProgressInterface::ProgressInterface(ProgressUIDelegate* delegate, bool showTime)
    : m_delegate(delegate), m_showTime(showTime)
{
}

ProgressInterface::~ProgressInterface() = default;

void ProgressInterface::onEnter()
{
    Node::onEnter();
    schedule({this, &ProgressInterface::updateTimer}, 1);
    updateTimer();
}

void ProgressInterface::onExit()
{
    unschedule({this, &ProgressInterface::updateTimer});
    Node::onExit();
}

void ProgressInterface::updateTimer(float)
{
    if (updateProgress())
        unschedule({this, &ProgressInterface::updateTimer});
}

double ProgressInterface::getFraction() const
{
    return m_delegate ? m_delegate->getProgressPercentage() : 1;
}

std::string ProgressInterface::getTimeText()
{
    std::stringstream text;
    getStringOfRemainingTime(m_delegate ? m_delegate->getRemainingTime() : 0, text);
    return text.str();
}

void ProgressInterface::getStringOfRemainingTime(int seconds, std::stringstream& out)
{
    // setw() holds for one number only, so it is repeated. 3725 seconds give "01 : 02 : 05".
    out << std::setfill('0') << std::setw(2) << seconds / 3600 << " : " << std::setw(2) << seconds % 3600 / 60 << " : "
        << std::setw(2) << seconds % 60;
}
