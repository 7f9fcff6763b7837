/*
 * Fills a layout with the tip for one collectable item: four producers with their names, a text
 * that names the item, and the item's picture. The picture may still have to be downloaded, so
 * showPicture can run twice: from init, where it may only put up a waiting animation, and from
 * internetImageReady once the file has come. The download signal is connected only between onEnter
 * and onExit. The close button and the back button both go through willClose, guarded by
 * willBeClosed.
 */
#include "Game/Progress/Collections/CollectMachineTipLayer.h"

#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CQMResourceManager.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/CImageHelper.h"

#include <string_view>

using engine::Node;
using engine::Size;

namespace
{
// Tags of nodes in the layout. The producers' areas are numbered on from FirstProducer, in the
// order of the table below: 111 for the first, 114 for the fourth.
enum Tag
{
    Content = 1,
    Explanation = 12,
    Item = 13,
    CloseButton = 21,
    FirstProducer = 111
};

/// Who drops items: a picture and its name.
constexpr std::pair<const char*, const char*> producers[] = {{"store_Farming.png", "Farming"},
                                                             {"store_Trees.png", "tree_subtab"},
                                                             {"store_Animals.png", "Animals"},
                                                             {"store_Gears.png", "Gear"}};

// Puts the icon at 70% of the area's height and the name at 20%, so in an area 100 high they are
// at 70 and 20. An area that the layout lacks is skipped.
void showProducer(Node* area, const char* picture, const char* name)
{
    if (!area)
        return;
    const Size& size = area->getContentSize();
    engine::Sprite* const icon = getApp()->getTextureManager()->spriteWithFrameNameSafe(picture);
    icon->setPosition(0.5f * size.width, 0.7f * size.height);
    area->addChild(icon);
    addCaption(area, Zentik::localized(name), CFontManager::shareFontManager()->getItemNameFont(12),
               {0.5f * size.width, 0.2f * size.height}, size.width);
}
}

CollectMachineTipLayer* CollectMachineTipLayer::create(int collectId)
{
    return engine::make<CollectMachineTipLayer>(collectId);
}

bool CollectMachineTipLayer::init(int collectId)
{
    if (!CBaseLayer::init())
        return false;
    // Kept because internetImageReady compares it with the name of each finished download.
    m_collectId = collectId;
    loadTextureSheet("shopUI.plist");
    addMask();
    getMask()->setIsCloseButtonEnabled(false);
    getMask()->coverPanels();
    Node* const layout = getApp()->getLayoutManager()->loadCCBLayout("CollectMachineTip.ccb",
                                                                     {this, &CollectMachineTipLayer::menuCallback});
    // Everything below is looked up inside this node, so init fails without it.
    m_content = findNode(layout, {Content});
    if (!m_content)
        return false;
    addChild(layout);
    setPanel(layout);
    // The tag moves on even when an area is missing, which keeps the later producers in their own
    // places.
    int tag = FirstProducer;
    for (const auto& [picture, name] : producers)
        showProducer(findNode(m_content.get(), {tag++}), picture, name);
    // An unknown item leaves its name empty in the text, but the layer still opens.
    const StoreData* const item = GlobalData::instance()->getStoreData(collectId);
    addCaption(findNode(m_content.get(), {Explanation}),
               getApp()->getLocalizationManager()->getStringWithString("collect_machine_tips_content",
                                                                       item ? item->getName().c_str() : ""),
               CFontManager::shareFontManager()->getBodyTextFont(false));
    // The "item" passed here is the kind that internetImageReady later looks for.
    if (collectId > 0)
        showPicture(getApp()->getResourceManager()->loadResourceForItemIcon(collectId, true, "item", 3));
    return true;
}

// Centres the picture in the item's area. A null or empty path, or a file that gives no sprite,
// leads to the waiting animation instead.
void CollectMachineTipLayer::showPicture(const char* path)
{
    Node* const area = findNode(m_content.get(), {Item});
    if (!area)
        return;
    const float x = area->getContentSize().width / 2;
    const float y = area->getContentSize().height / 2;
    engine::Sprite* const picture = path && *path ? CImageHelper::spriteByContext(path, 1) : nullptr;
    if (!picture)
    {
        FX::addWaittingAnimation(area, x, y);
        return;
    }
    // Takes away the waiting animation of an earlier call before the picture goes in.
    area->removeAllChildren();
    picture->setPosition(x, y);
    area->addChild(picture);
}

// Hears of other downloads too, so both kind and name must fit: for item 205 only kind "item" with
// name "205" counts.
void CollectMachineTipLayer::internetImageReady(const char* path, const char* name, const char* kind)
{
    if (name && kind && std::string_view(kind) == "item" && std::to_string(m_collectId) == name)
        showPicture(path);
}

// Coming and going

void CollectMachineTipLayer::onEnter()
{
    CBaseLayer::onEnter();
    getApp()->getEventCenter()->imageResourceDownloaded.connect(this, &CollectMachineTipLayer::internetImageReady);
    willShow();
}

void CollectMachineTipLayer::onExit()
{
    getApp()->getEventCenter()->imageResourceDownloaded.disconnect(this);
    CBaseLayer::onExit();
}

/// The farm knows it by name only when it has opened it.
void CollectMachineTipLayer::close()
{
    // Under any other parent the layer simply takes itself out.
    if (getParent() == GameScene::sharedInstance())
        GameScene::sharedInstance()->closeCollectMachineTipLayer();
    else
        removeFromParent();
}

// Returns true even while the layer is already closing; a second press then starts nothing new.
bool CollectMachineTipLayer::respondToBackBtn()
{
    if (!willBeClosed())
        willClose();
    return true;
}

void CollectMachineTipLayer::menuCallback(engine::Object* sender)
{
    // The cast gives null for a null sender or one that isn't a node, and both are ignored.
    const auto* const button = dynamic_cast<Node*>(sender);
    if (!button || button->getTag() != CloseButton || willBeClosed())
        return;
    playClick();
    willClose();
}
