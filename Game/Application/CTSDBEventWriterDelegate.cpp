/*
 * Supplies the application's category as the prefix for metric names, replacing the content of the
 * output string.
 */
#include "Game/Application/CTSDBEventWriterDelegate.h"

#include "Game/Application/GameApplication.h"

void CTSDBEventWriterDelegate::getMetricNamePrefix(std::string& out)
{
    out = getApp()->getAppContext()->getAppCategory();
}
