#pragma once

#include "Engine/Base/Object.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

/// Offers to open the stove after a recipe book was bought. Lives until its alert is answered.
class CShopCellStoveBookAdapter : public engine::Object, public QMAlertWindowDelegate
{
public:
    explicit CShopCellStoveBookAdapter(int bookId) : m_bookId(bookId) {}

    /// False without a book.
    bool showAlertWindow();
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

protected:
    int m_bookId;
};
