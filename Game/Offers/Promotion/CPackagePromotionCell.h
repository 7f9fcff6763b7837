/*
 * Declares the card for one item of a package. CPackagePromotionLayer sizes, places and fills it,
 * later asks it whether a tap lies on it, and if so tells it to turn. It is also a delegate for
 * zip downloads, and holds the download manager by a strong reference but its nodes by weak ones,
 * which must be tested before use.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"

namespace engine
{
class Label;
class Node;
class Sprite;
struct Point;
}

/// One item of a package. A tap turns it over, and its back tells about the item.
class CPackagePromotionCell : public engine::Layer, public engine::has_slots, public CResourceZipDownloaderDelegate
{
public:
    CPackagePromotionCell();
    ~CPackagePromotionCell() override;
    static CPackagePromotionCell* create();
    bool init() override;
    void onEnter() override;
    void onExit() override;
    void zipDownloadSuccess(CResourceDownloadManager* manager) override;
    void zipDownloadFailure(CResourceDownloadManager* manager) override;

    // The layer sets size and position before this call and adds the cell to the scroll view after
    // it. The page counts from 0.
    void setPrmotionCellData(int itemId, int count, int page);
    /// A point of the world.
    bool containsPointToTurn(const engine::Point& point);
    // The layer calls this for the first cell whose containsPointToTurn accepts the tap.
    void startTurn();
    void turnMiddle();
    void turnEnd();
    void internetImageReady(const char* path, const char* name, const char* kind);

protected:
    void addItemName();
    void addImage();
    void addItemNum(int count);
    void setIconImage(const char* path);
    void setIconAreaBase(int itemId);
    bool checkAreaBaseVaild(engine::Node* node);
    void prepareFlip();

private:
    engine::Point place(float x, float y) const;
    void addSpinner();
    void addInfoButton();
    void showIcon(engine::Node* icon);
    std::string getBackText() const;

    engine::Ref<CResourceDownloadManager> m_downloads;
    engine::Weak<engine::Sprite> m_back; ///< everything else lies on it
    engine::Weak<engine::Node> m_icon;
    engine::Weak<engine::Node> m_infoButton;
    engine::Weak<engine::Node> m_backMark;
    engine::Weak<engine::Label> m_name;
    engine::Weak<engine::Label> m_info;
    engine::Weak<engine::Label> m_count;
    int m_itemId = 0;
    bool m_isTurning = false;
    bool m_showsFront = true;
};
