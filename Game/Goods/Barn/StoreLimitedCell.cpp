/*
 * Shows one product in a list cell and keeps its icon current. setData finds the icon holder in
 * the content view and asks the resource manager for a picture: a path is shown at once, otherwise
 * a waiting animation fills the holder. Between onEnter and onExit the cell listens for downloaded
 * images and swaps the animation for the picture when the name matches one of its two ids.
 */
#include "Game/Goods/Barn/StoreLimitedCell.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Engine/CEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Objects/Machines/LimitedProducts.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"

#include <algorithm>
#include <cstdlib>

void StoreLimitedCell::setData(engine::Object* data)
{
    constexpr int holderTag = 1;
    // Both ids are set before the base class takes the data, so code that runs within that call
    // already sees the new item.
    m_itemId = numberOf(data);
    const StoreData* const item = GlobalData::instance()->getStoreData(m_itemId);
    m_iconId = item ? getIconItemId(*item) : m_itemId;
    MComplexItemRenderer::setData(data);
    engine::Node* const content = getContentView();
    m_iconHolder = content ? content->childByTag(holderTag) : nullptr;
    if (content)
        LimitedProducts::initLimitedCell(m_itemId, content);
    startDownloadCall();
}

void StoreLimitedCell::destoryContentView()
{
    // The holder belongs to the content view, so it is forgotten before the base class destroys
    // that view.
    m_iconHolder = nullptr;
    MComplexItemRenderer::destoryContentView();
}

void StoreLimitedCell::onEnter()
{
    MComplexItemRenderer::onEnter();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &StoreLimitedCell::internetImageReady);
}

void StoreLimitedCell::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    MComplexItemRenderer::onExit();
}

// The icon may have to be fetched

void StoreLimitedCell::startDownloadCall()
{
    if (!m_iconHolder)
        return;
    // The cell may be given another item, so the old animation and icon go before the new picture
    // is asked for.
    removeWaittingIcon();
    m_iconHolder->removeAllChildren();
    const char* const path = getApp()->getResourceManager()->loadResourceForItemIcon(m_iconId, false, "item", 3);
    if (path && *path)
        setIconImage(path);
    else
        addWaittingIcon();
}

void StoreLimitedCell::internetImageReady(const char* path, const char* name, const char*)
{
    // atoi gives 0 for a name without a leading number, so 0 is turned away even while the cell's
    // own ids are still 0.
    const int id = name ? std::atoi(name) : 0;
    if (id == 0 || (id != m_itemId && id != m_iconId))
        return;
    removeWaittingIcon();
    setIconImage(path);
}

void StoreLimitedCell::setIconImage(const char* path)
{
    engine::Sprite* const icon = m_iconHolder && path ? engine::Sprite::create(path) : nullptr;
    if (!icon)
        return;
    const engine::Size& room = m_iconHolder->getContentSize();
    const engine::Size& size = icon->getContentSize();
    // The shorter side fills the room and the longer one may stand out: a 100 by 50 icon in a 60
    // by 60 room is scaled by 60 / 50 = 1.2 to 120 by 60.
    icon->setScale(size.width > size.height ? room.height / std::max(1.f, size.height)
                                            : room.width / std::max(1.f, size.width));
    icon->setPosition(room.width / 2, room.height / 2);
    // The old content goes once the new sprite exists, so a picture that fails to load doesn't
    // empty the holder here.
    m_iconHolder->removeAllChildren();
    m_iconHolder->addChild(icon);
}

void StoreLimitedCell::addWaittingIcon()
{
    if (!m_iconHolder)
        return;
    const engine::Size& room = m_iconHolder->getContentSize();
    FX::addWaittingAnimation(m_iconHolder, room.width / 2, room.height / 2);
}

void StoreLimitedCell::removeWaittingIcon()
{
    FX::delWaittingAnimation(m_iconHolder);
}

StoreLimitedCellFactory* StoreLimitedCellFactory::create()
{
    return engine::make<StoreLimitedCellFactory>();
}

engine::Object* StoreLimitedCellFactory::createObject(engine::Object*)
{
    return engine::make<StoreLimitedCell>();
}
