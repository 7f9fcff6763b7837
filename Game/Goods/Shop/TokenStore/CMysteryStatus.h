#pragma once

#include "Engine/Base/Object.h"
#include "Game/Goods/Shop/ShopLayer.h"

#include <string>

class MysteryShopLayer;

/// Countdown to new token store offers, and the token counters.
class CMysteryStatus
{
public:
    explicit CMysteryStatus(MysteryShopLayer* window = nullptr);

    void setLayer(MysteryShopLayer* window);
    /// Builds the countdown on the node, in place of the old one.
    void initTokenLabel(engine::Node* node);
    void initCountingDownLabel(engine::Node* node, float margin, bool titled);
    void updateCountingDownLabel();
    std::string getTimeStr(const std::string& time);
    void layoutGeneralRefreshPanel();
    void setVisible(bool visible);
    void showTips(bool show);
    engine::Node* getCountingDownBG();

    /// The player has another number of them now.
    void tokenChanged(int tokenId, int change);
    /// Null while the token's counter doesn't show.
    engine::Label* tokenLabelById(int tokenId);

protected:
    std::string getKind();
    engine::Node* findPart(int tag);

    MysteryShopLayer* m_window = nullptr;
    engine::Weak<engine::Label> m_label;
};
