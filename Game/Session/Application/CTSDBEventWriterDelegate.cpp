/*
 * Replaces the given string with the application's category, which then prefixes metric names.
 */
#include "Game/Session/Application/CTSDBEventWriterDelegate.h"

#include "Game/Session/Application/GameApplication.h"

void CTSDBEventWriterDelegate::getMetricNamePrefix(std::string& out)
{
    out = getApp()->getAppContext()->getAppCategory();
}
