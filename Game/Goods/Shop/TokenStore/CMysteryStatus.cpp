/*
 * Shows the time left until the selected kind's offers change, and keeps the token counters up to
 * date. The nodes belong to the window and are looked up by tag when needed, so without a window
 * most calls do nothing. initTokenLabel builds the row of labels, and updateCountingDownLabel then
 * sets its time and visibility. layoutGeneralRefreshPanel reads that visibility, so it has to run
 * after it changes. The window is held by a plain pointer and must be replaced through setLayer
 * before it goes away.
 */
#include "Game/Goods/Shop/TokenStore/CMysteryStatus.h"

#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/RewardKind.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/TimeLeft.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Shop/TokenStore/MysteryShopLayer.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::Label;
using engine::Node;

namespace
{
constexpr int backgroundTag = 31;
constexpr int fontSize = 10;
constexpr const char* zero = "00:00:00";

bool isOneOf(const std::string& kind, std::initializer_list<const char*> kinds)
{
    return std::find(kinds.begin(), kinds.end(), kind) != kinds.end();
}
}

CMysteryStatus::CMysteryStatus(MysteryShopLayer* window) : m_window(window) {}

void CMysteryStatus::setLayer(MysteryShopLayer* window)
{
    m_window = window;
}

std::string CMysteryStatus::getKind()
{
    // Follows the window's selected class, so the same call can give another kind after a switch.
    return m_window ? m_window->getMysShopTypeById(m_window->getClassIndex()) : "";
}

Node* CMysteryStatus::findPart(int tag)
{
    return m_window && m_window->getMainNode() ? m_window->getMainNode()->childByTag(tag) : nullptr;
}

// The countdown

void CMysteryStatus::initTokenLabel(Node* node)
{
    if (!node)
        return;
    const float gap = adjusted(5);
    node->removeAllChildren();
    m_label = nullptr;
    // The title is used only if two fifths of the node's width exceed the gap: with a gap of 5 the
    // node must be wider than 12.5.
    initCountingDownLabel(node, 2 * gap, 0.4f * node->getContentSize().width > gap);
    // Comes last because building the row has just set the node's visibility.
    layoutGeneralRefreshPanel();
}

/// The text around the time has a placeholder for it.
void CMysteryStatus::initCountingDownLabel(Node* node, float margin, bool titled)
{
    constexpr engine::Color3B titleColor{137, 34, 17};
    const engine::Size& size = node->getContentSize();
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getStatNumberFont(fontSize);
    font.color = titleColor;
    const std::string frame = titled ? Zentik::localized("title_store_mystery") : "%@";
    // Splits the text around the placeholder: "New in %@!" becomes "New in ", the time and "!".
    // Without a placeholder the whole text goes before the time and the last part is empty. The
    // limits keep substr from throwing.
    const size_t place = std::min(frame.find("%@"), frame.size());
    const std::string texts[] = {frame.substr(0, place), getTimeStr(zero),
                                 frame.substr(std::min(frame.size(), place + 2))};
    float width = 0;
    Label* row[3] = {};
    for (int i = 0; i < 3; ++i)
        if (!texts[i].empty())
        {
            row[i] = Label::create(texts[i], font.fontFile, static_cast<float>(font.size));
            row[i]->setColor(font.color);
            width += row[i]->getContentSize().width;
        }
    // Shrinks a row that is too wide but never enlarges one. A row of 200 in a node of 110 with a
    // margin of 10 gets 0.5 and starts at x = 5.
    const float scale = std::min(1.f, (size.width - margin) / std::max(1.f, width));
    float x = (size.width - width * scale) / 2;
    for (Label* const label : row)
        if (label)
        {
            // With the anchor at the left edge, x is where each label begins. The content size
            // doesn't include the scale, so the scale is applied again when x moves on.
            label->setAnchorPoint({0, 0.5f});
            label->setScale(scale);
            label->setPosition(x, size.height / 2);
            node->addChild(label);
            x += label->getContentSize().width * scale;
        }
    // Only the middle label changes later. The row was centred for the width of the zero time and
    // isn't laid out again on each update.
    m_label = row[1];
    updateCountingDownLabel();
}

void CMysteryStatus::updateCountingDownLabel()
{
    if (!m_label || !m_window)
        return;
    CMysteryStoreController* const store = CMysteryStoreController::getInstance();
    const std::string kind = getKind();
    const RefreshConfig* const rules = store->getRefreshConfigbyKind(kind);
    // General offers without free refreshes show no countdown. Hiding the parent takes the title
    // along, and the new layout moves the counter into the free place.
    if (kind == "general" && rules && rules->refreshedFreeTimes == 0)
    {
        m_label->getParent()->setVisible(false);
        return layoutGeneralRefreshPanel();
    }
    const int left = secondsUntil(store->getDeadlinebyKind(kind));
    m_label->getParent()->setVisible(left > 0 && !m_window->isTypeCellLocked(m_window->getClassIndex()));
    m_label->setString(getTimeStr(getClockText(left)));
}

std::string CMysteryStatus::getTimeStr(const std::string& time)
{
    // Kinds outside this list, such as "general" and "festival", show the bare time.
    return isOneOf(getKind(), {"yellow", "green", "blue", "red", "purple", "vip"})
               ? Zentik::localized("store_timer") + time
               : time;
}

void CMysteryStatus::layoutGeneralRefreshPanel()
{
    constexpr int counterTag = 18;
    constexpr int titleTag = 33;
    Node* const counter = findPart(counterTag);
    const Node* const background = findPart(backgroundTag);
    Node* const holder = m_window ? m_window->getCountingDownNode() : nullptr;
    if (!counter || !background || !holder)
        return;
    const float middle = background->getPosition().y;
    const float height = counter->getContentSize().height;
    const bool isCounting = holder->isVisible();
    // Other kinds have just the countdown to place, level with the background.
    if (getKind() != "general")
        return holder->setPositionY(middle);
    // With the middle at 100 and a counter 20 high, a running countdown puts the counter at 94,
    // the countdown at 110.4 and the title at 96. Otherwise the counter is at 100 and the title at
    // 102.
    counter->setPositionY(isCounting ? middle - 0.3f * height : middle);
    if (isCounting)
        holder->setPositionY(middle + 0.52f * height);
    if (Node* const title = findPart(titleTag))
        title->setPositionY(counter->getPosition().y + 0.1f * height);
}

void CMysteryStatus::setVisible(bool visible)
{
    if (Node* const background = getCountingDownBG())
        background->setVisible(visible);
    showTips(visible);
}

void CMysteryStatus::showTips(bool show)
{
    constexpr int menuTag = 12;
    constexpr int tipsTag = 41;
    Node* const menu = findPart(menuTag);
    if (Node* const button = menu ? menu->childByTag(tipsTag) : nullptr)
        button->setVisible(show);
}

Node* CMysteryStatus::getCountingDownBG()
{
    return findPart(backgroundTag);
}

// The counters

void CMysteryStatus::tokenChanged(int tokenId, int)
{
    // The total is read anew and the reported change is ignored. A negative total shows as 0.
    const int count = std::max(0, GlobalData::instance()->getTokenData(tokenId));
    // When a token runs out, the countdown is rebuilt too, whichever kind is selected.
    if (count < 1 && m_window)
        initTokenLabel(m_window->getCountingDownNode());
    if (Label* const label = tokenLabelById(tokenId))
        label->setString(GameUtil::formatNumber(count));
}

Label* CMysteryStatus::tokenLabelById(int tokenId)
{
    constexpr std::pair<int, ShopResType> types[] = {
        {GreenToken, ShopResGreenToken},      {YellowToken, ShopResYellowToken}, {BlueToken, ShopResBlueToken},
        {RedToken, ShopResRedToken},          {PurpleToken, ShopResPurpleToken}, {FestivalToken, ShopResFestivalToken},
        {CruisersToken, ShopResCruisersToken}};
    // An id outside the table has no counter, and tokenChanged then leaves the labels alone.
    for (const auto& [id, type] : types)
        if (id == tokenId && m_window)
            return m_window->getDispLabel(type);
    return nullptr;
}
