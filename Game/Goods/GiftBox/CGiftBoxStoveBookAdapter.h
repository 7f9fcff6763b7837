#pragma once

#include "Engine/Base/Object.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

class QMAlertWindow;

/// Leads from a cookbook that was used to the stove, or to the shop when there is none.
class CGiftBoxStoveBookAdapter : public engine::Object, public QMAlertWindowDelegate
{
public:
    /// 0: there is no stove.
    explicit CGiftBoxStoveBookAdapter(int bookId);
    /// False when there is nothing to ask.
    bool showAlertWindow();
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    int m_bookId;
};
