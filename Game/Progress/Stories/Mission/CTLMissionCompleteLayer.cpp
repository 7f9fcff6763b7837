/*
 * Shows the panel that ends a mission and credits its special reward. init loads the layout, finds
 * its nodes by the tags below and adds the title, the description, the reward icons, the character
 * and the button. The items are given while the panel is being built, not when the player
 * confirms. The layout's buttons and the back key both go through onMenuItemClose, which plays the
 * icons' animation and then hands over to the base class.
 */
#include "Game/Progress/Stories/Mission/CTLMissionCompleteLayer.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/CTaskUtil.h"
#include "Game/Progress/Stories/Story/TaskData.h"
#include "Game/Progress/Stories/UI/StoryNpc.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/CImageHelper.h"
#include "Game/UI/Widget/RewardIconNode.h"

using engine::Node;
using engine::Point;
using engine::Size;
using engine::Sprite;

namespace
{
enum Tag
{
    Container = 1,
    Title = 2, ///< of the container's children, as the next two
    Description = 3,
    ButtonHolder = 4,
    Close = 41,
    Confirm = 42,
    // The background of each reward gets this plus its place in the row, so the third has 9529.
    // setupItem finds it again by that sum.
    FirstItem = 9527
};
constexpr const char* panelName = "CTLMissionCompleteLayer";
}

CTLMissionCompleteLayer* CTLMissionCompleteLayer::create(int storyId)
{
    return engine::make<CTLMissionCompleteLayer>(storyId);
}

CTLMissionCompleteLayer::CTLMissionCompleteLayer() : CBaseLayer(panelName) {}

CTLMissionCompleteLayer::~CTLMissionCompleteLayer() = default;

bool CTLMissionCompleteLayer::init(int storyId)
{
    const TaskData* const story = CTaskService::instance()->getStoryData(storyId);
    if (!story || !Layer::init())
        return false;
    addMask();
    // Leaves the closing to the buttons that onMenuPressed knows and to the back key.
    getMask()->setIsCloseButtonEnabled(false);
    Node* const root = getApp()->getLayoutManager()->loadCCBLayout("TLMissionCompleteLayer.ccb",
                                                                   {this, &CTLMissionCompleteLayer::onMenuPressed});
    // The container belongs to the layout's tree, so the member is only a weak pointer. A missing
    // one fails init before any reward is given.
    m_container = root ? root->childByTag(Container) : nullptr;
    if (!m_container)
        return false;
    addChild(root);
    setPanel(root);
    addTitle();
    // A story without a special reward still gets the panel, just without description and icons.
    if (RewardsData* const reward = story->specialRewardsData.get())
    {
        addCaption(m_container->childByTag(Description), reward->getStringValue("description"),
                   CFontManager::shareFontManager()->getBodyTextFont(false));
        addItems(*reward);
    }
    addNpc(*story);
    addConfirmButton();
    return true;
}

void CTLMissionCompleteLayer::addTitle()
{
    addGreenTitle(m_container->childByTag(Title), Zentik::localized("limit_mission_special_reward"));
}

/// They are the player's at once. What the catalogue doesn't know has no picture.
void CTLMissionCompleteLayer::addItems(RewardsData& reward)
{
    const Size& room = m_container->getContentSize();
    const std::map<int, int>& items = reward.getItems();
    int place = 0;
    for (const auto& [id, count] : items)
    {
        // Counted before the catalogue check, so an unknown item leaves a gap in the row and in
        // the tags, and the ones behind it keep their places.
        const int index = place++;
        // As init runs this, creating the layer already changes what the player owns. Don't create
        // one just to preview the panel.
        CGiftService::instance()->addGift(id, count, false, "tl_mission_complete_reward");
        if (!GlobalData::instance()->getStoreData(id))
            continue;
        Sprite* const back = getApp()->getTextureManager()->spriteWithFrameNameSafe("panel_backblue.png");
        const Size& size = back->getContentSize();
        // Centres the row on the container: three items get -1, 0 and 1, two get -0.5 and 0.5, in
        // widths of the background. Inside the loop there is at least one item, so size() - 1
        // can't wrap.
        const float offset = static_cast<float>(index) - 0.5f * static_cast<float>(items.size() - 1);
        back->setScaleX(1.1111112f);
        back->setPosition(0.5f * room.width + offset * size.width, 0.35f * room.height);
        m_container->addChild(back, 0, FirstItem + index);
        RewardIconNode* const icon = RewardIconNode::create({0.7f * size.width, 0.7f * size.height});
        icon->setIcon(IconType_Item, count, id);
        icon->setPosition(0.5f * size.width, 0.5f * size.height);
        back->addChild(icon);
        // Kept so that onMenuItemClose can play the animation of each icon.
        m_icons.emplace_back(icon);
    }
}

void CTLMissionCompleteLayer::addNpc(const TaskData& story)
{
    // Other kinds of NPC give an empty path, and the panel then has no character.
    const std::string path = story.getNPC() == StoryNpcOfMission ? findNpcPictureOfMission(story) : "";
    Sprite* const npc = path.empty() ? nullptr : Sprite::create(path);
    if (!npc)
        return;
    // Anchored at its lower right corner, the picture ends at a fifth of the container's width and
    // extends to the left from there.
    npc->setAnchorPoint({1, 0});
    npc->setPosition(0.2f * m_container->getContentSize().width, 0);
    // Undoes the container's scale, so the character keeps its own size: at 0.8 it gets about
    // 1.25. The small addend keeps a scale of 0 from dividing by zero.
    npc->setScale(1 / (m_container->getScaleX() + 0.00001f));
    m_container->addChild(npc);
}

void CTLMissionCompleteLayer::addConfirmButton()
{
    const Node* const holder = m_container->childByTag(ButtonHolder);
    // The cast also gives null when the node with this tag is no menu item, and the layout's
    // button then stays as it is.
    auto* const button = dynamic_cast<engine::MenuItemSprite*>(holder ? holder->childByTag(Confirm) : nullptr);
    if (!button)
        return;
    const auto makePicture = [] { return getApp()->getTextureManager()->spriteWithFrameNameSafe("button_green1.png"); };
    button->setNormalImage(makePicture());
    button->setSelectedImage(makePicture());
    CTaskUtil::setCaption(button, "mission_reward_confirm");
}

void CTLMissionCompleteLayer::setupItem(const std::string& path, int index)
{
    // Null where addItems left a gap for an unknown item.
    Node* const back = m_container->childByTag(FirstItem + index);
    if (!back)
        return;
    const Point middle(0.5f * back->getContentSize().width, 0.5f * back->getContentSize().height);
    Sprite* const picture = path.empty() ? nullptr : CImageHelper::spriteByContext(path.c_str(), 0.5f);
    // A picture that can't be loaded is treated like one still on its way. A later call with a
    // usable path removes the animation and shows the picture.
    if (!picture)
    {
        FX::addWaittingAnimation(back, middle.x, middle.y);
        return;
    }
    FX::delWaittingAnimation(back);
    picture->setPosition(middle);
    back->addChild(picture);
}

void CTLMissionCompleteLayer::onEnter()
{
    CBaseLayer::onEnter();
    willShow();
}

void CTLMissionCompleteLayer::onExit()
{
    CBaseLayer::onExit();
}

void CTLMissionCompleteLayer::onMenuPressed(engine::Object* sender)
{
    const int tag = static_cast<Node*>(sender)->getTag();
    if (tag == Tag::Close || tag == Confirm)
        onMenuItemClose(sender);
}

void CTLMissionCompleteLayer::onMenuItemClose(engine::Object* sender)
{
    // Ignores presses while the panel is still coming in or already going out, so the animation
    // isn't started again by a second press.
    if (!hasShowed() || willBeClosed())
        return;
    for (const auto& icon : m_icons)
        icon->playRewardAnimation();
    CBaseLayer::onMenuItemClose(sender);
}

bool CTLMissionCompleteLayer::respondToBackBtn()
{
    // The answer is true even if this call is turned down because the panel hasn't fully shown
    // yet.
    onMenuItemClose(nullptr);
    return true;
}

void CTLMissionCompleteLayer::close()
{
    // Closes by name, so the scene must know the panel by the same name that the constructor
    // passes on.
    GameScene::sharedInstance()->closePanel(panelName);
}
