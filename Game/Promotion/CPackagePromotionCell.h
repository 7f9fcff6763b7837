/*
 * Declares a cell that is a Layer, can be the target of signals through has_slots, and takes the
 * result of zip downloads as a delegate. Data comes in through setPrmotionCellData, while the turn
 * is exposed as three public steps beside a hit test. The methods for name, image and count are
 * kept protected.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"
#include "Game/ResourceDownload/CResourceDownloadManager.h"

namespace engine
{
class Node;
// Point is used here by const reference alone, so its full definition is not needed in this
// header.
struct Point;
}

/// One item of a package. A tap turns it over.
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

    void setPrmotionCellData(int itemId, int count, int page);
    // Takes the point by const reference and reports a bool, so asking does not itself turn the
    // cell; that is left to startTurn.
    bool containsPointToTurn(const engine::Point& point);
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
};
