#pragma once

#include "Engine/Base/Object.h"
#include "Game/Goods/GiftBox/LuckyPackage/rewardItem.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <vector>

class QMAlertWindow;

/// Offers to go to a cookbook that a lucky package brought.
class CStoveBookAdapter : public engine::Object, public QMAlertWindowDelegate
{
public:
    explicit CStoveBookAdapter(const std::vector<rewardItem>& rewards);
    /// False when there is nothing to offer.
    bool showAlertWindow();
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

private:
    int m_bookId;
};
