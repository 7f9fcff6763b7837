/*
 * Builds the alert from localized texts and hands it to the parent under a fixed tag, by which it
 * can be found again.
 */
#include "Game/Players/Visit/VisitLimitNotice.h"

#include "Framework/Localization/Localized.h"
#include "Game/UI/Alert/QMAlertWindow.h"

void addVisitLimitNotice(engine::Node& parent, int zOrder)
{
    constexpr int tag = 179121545;
    parent.addChild(QMAlertWindow::create(Zentik::localized("skip_neighbor_msg"), nullptr, Zentik::localized("OK"), ""),
                    zOrder, tag);
}
