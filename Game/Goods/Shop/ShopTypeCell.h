#pragma once

#include "Engine/Scroll/TableView.h"

#include <string>

/// One entry of the shop's class list, with badge and lock. It has two looks, copied from the shop's layout.
class ShopTypeCell : public engine::TableViewCell
{
public:
    /// The name "empty" makes a gap.
    static ShopTypeCell* create(const std::string& className, bool locked, engine::Node* normal,
                                engine::Node* selected);

    ShopTypeCell(const std::string& className, bool locked, engine::Node* normal, engine::Node* selected);
    ~ShopTypeCell() override;

    bool init() override;
    virtual bool initIcon();
    virtual bool initPromotion();
    virtual bool initLock();
    /// The place in the list. The table keeps a number of its own.
    virtual int getIndex() { return m_index; }
    virtual void setIndex(int index) { m_index = index; }

    /// A cell that was selected once loses its badge for good.
    void setIsSelected(bool selected);
    bool getIsSelected() const { return m_isSelected; }
    void addPromotionLabel();
    void removePromotionLabel();
    void addMentionSign();
    void removeMentionSign();
    void addUnlockItemsTip(int count);
    void removeUnlockItemsTip();

protected:
    /// Draws picture and title onto both looks.
    void showFace(const char* frame, const char* titleKey);

    engine::Ref<engine::Node> m_normal;
    engine::Ref<engine::Node> m_selected;
    std::string m_className;
    int m_index = 0;
    bool m_isSelected = false;
    bool m_isLocked = false;
    bool m_isBadgeDismissed = false;
};
