/*
 * Runs the panel that shows what an object still needs for its next level: it makes a card for
 * each condition, adds up the price of what is missing, and ends the upgrade once that is paid or
 * all is there. A press of the finish button leads through a reminder to spendRCToComplete(),
 * which works the price out again, pays, and hands over to buildingCompletedAction(). Objects
 * flagged as features are levelled up by their callback, while the others are saved and completed
 * here. The cards are the shared source for the price, the currency and the state of the button.
 */
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehousePanelLayer.h"
#include "Game/Houses/BeautyShop/BeautyShop.h"
#include "Game/Houses/SeafoodHouse/SeafoodHouse.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Building/CollectMachine.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Objects/Construction/MaterialCard.h"
#include "Game/Objects/Construction/MaterialSupply.h"
#include "Game/Objects/Sprinklers/WaterWell.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUICell.h"
#include "Game/Progress/Collections/CCollectController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"

#include <algorithm>

using engine::Label;
using engine::Node;
using engine::Size;
using Zentik::localized;

namespace
{
// show() hands the panel to the scene under this name and close() asks for it by the same one. The
// feature callback closes the panel by a copy of its own, so the two must change together.
constexpr const char* panelName = "IncompleteLevelUpUI";
constexpr int finishQuestion = 9528;
constexpr int deepestWell = 13; ///< levels of the table that says how many sprinklers a well serves
constexpr int anyFriend = 2;    ///< to choose from, for a free gift

const char* textWithInt(const char* key, int number)
{
    return getApp()->getLocalizationManager()->getStringWithInt(key, number);
}

/// The name of what the machine collects now.
std::string getCollectedName(int machineId)
{
    // Either lookup can give null, and the name is then empty.
    const CollectMachineData* const machine = controllers()->getCollectController()->getCollectMachineData(machineId);
    const StoreData* const item = machine ? GlobalData::instance()->getStoreData(machine->getCollectId()) : nullptr;
    return item ? item->getName() : "";
}
}

IncompleteLevelUpUI::IncompleteLevelUpUI() = default;

IncompleteLevelUpUI::IncompleteLevelUpUI(AreaBase* object, bool reopensMachineList)
    : m_area(object), m_reopensMachineList(reopensMachineList)
{
    init();
    addMask();
    // Only a dummy area brings a callback. This is separate from the "is_feature_levelup" flag of
    // the record, which is why the places that pay for a feature test both.
    if (const auto* const feature = dynamic_cast<const CLevelupDummyAreaBase*>(object))
        m_callback = feature->getFeatureLevelupCallback();
    recordAreaCurrentLevelState();
    // Without a layout the panel stays without cards, title and signal.
    if (!m_layout.load(this, {this, &IncompleteLevelUpUI::menuCallBack}))
        return;

    // The cards come first, because the counter and the finish button are worked out from m_cells.
    addCells([&](const UpgradeCond& condition) { return new IncompleteLevelUpUICell(condition, object, this); });
    initRcBar();
    initTitle();
    if (m_callback)
        m_layout.showHead(m_callback->getIconName());
    else
        m_layout.showHead(object->getId());
    initTipsBtn();
    addTipLabelForCollectMachine();
    updateMenuItem();
    getApp()->getEventCenter()->sigIncompleteBuyDone.connect(this, &IncompleteLevelUpUI::completeWarehouse);
}

IncompleteLevelUpUI::~IncompleteLevelUpUI()
{
    unloadTextureSheet("achievement");
}

void IncompleteLevelUpUI::show(AreaBase* object)
{
    // A null object opens nothing. The panel is autoreleased, so it is up to the scene to keep it
    // alive. The false means that closing it won't bring the machine list back.
    if (object)
        GameScene::sharedInstance()->showIncompleteUI(engine::autoreleased(new IncompleteLevelUpUI(object, false)),
                                                      panelName);
}

void IncompleteLevelUpUI::recordAreaCurrentLevelState()
{
    // checkIsCompleted() compares the object with these two values. They stay as they were on
    // opening, since reading them again would hide a level gained while the panel is open.
    m_wasUnderConstruction = m_area->m_areaData->isUnderConstruction();
    m_recordedLevel = m_area->m_areaData->getUpgradeLevel();
}

bool IncompleteLevelUpUI::isLevelupFeature() const
{
    // An object that has gone gives false, just like an ordinary one, so callers must test m_area
    // themselves before they save or complete anything.
    return m_area && m_area->m_areaData->getBoolValue("is_feature_levelup");
}

// What stands around the cards

void IncompleteLevelUpUI::addCells(const std::function<IncompleteLevelUpUICell*(const UpgradeCond&)>& make)
{
    std::vector<Node*> cards;
    for (const UpgradeCond& condition : m_area->m_areaData->getCurrRequiredMaterials()->getConditions())
    {
        // m_cells keeps the cards alive for all later checks, while the other list only passes
        // bare pointers to the layout.
        m_cells.push_back(engine::Ref<IncompleteLevelUpUICell>::adopt(make(condition)));
        cards.push_back(m_cells.back());
    }
    m_layout.addCards(cards, this);
}

void IncompleteLevelUpUI::initRcBar()
{
    // One open card in trade currency is enough to set this bit, even beside cards in another
    // currency. The choice is made once, when the panel is built.
    m_layout.showCounter(checkPriceType() & PriceTypeTc, {this, &IncompleteLevelUpUI::rcBarMenuCallback});
}

void IncompleteLevelUpUI::rcBarMenuCallback(engine::Object* sender)
{
    MaterialPanelLayout::openCurrencyShop(sender);
}

void IncompleteLevelUpUI::initTitle()
{
    const AreaData& record = *m_area->m_areaData;
    if (record.isVariSizeCombinableBase())
    {
        // The rate belongs to the recorded level, not to the next one. The percent sign is added
        // after the text.
        const int rate = controllers()->getCombineController()->getSpeedUpRate(m_area->getId(), m_recordedLevel);
        return writeTitle(record.getName() + " " + textWithInt("machine_upgrade_panel_level", m_recordedLevel),
                          std::string(textWithInt("machine_upgrade_speedup_tips", rate)) + "%");
    }
    const std::string title = getTitle();
    writeTitle(title.empty() ? record.getName() : title, m_callback ? m_callback->getLevelupSubtitle() : "");
    // writeTitle() makes no label when the layout has no title area, hence the test.
    if (m_titleLabel && dynamic_cast<CollectMachine*>(m_area.get()))
        m_titleLabel->setColor({228, 35, 41});
}

// The first match decides. An empty result is no error: initTitle() then writes the object's own
// name.
std::string IncompleteLevelUpUI::getTitle() const
{
    AreaBase* const object = m_area;
    if (dynamic_cast<WaterWell*>(object))
    {
        // The table is keyed by the level as text. A well of level 4 reads "5", and one of level
        // 13 stays at "13" instead of asking for an entry past the end.
        const std::string next = std::to_string(std::min(m_recordedLevel + 1, deepestWell));
        return textWithInt("increase_sprinkler_limit",
                           numberOf(object->m_areaData->getLevelDepthInfo()->objectForKey(next)));
    }
    if (dynamic_cast<CollectMachine*>(object))
        return getApp()->getLocalizationManager()->getStringWithString("collect_machine_tip",
                                                                       getCollectedName(object->getId()).c_str());
    if (m_callback)
        return m_callback->getLevelupTitle();
    if (dynamic_cast<SeafoodHouse*>(object))
        return localized("Seafood_house_Tips_upgrade");
    if (dynamic_cast<BeautyShop*>(object))
        return localized("beauty_shop_tips_upgrade");
    if (auto* const warehouse = dynamic_cast<BuildingUI*>(object))
        return textWithInt("warehouse_level_num", warehouse->getLevel() + 1);
    return "";
}

void IncompleteLevelUpUI::writeTitle(const std::string& text, const std::string& subtitle)
{
    Node* const area = m_layout.getArea(MaterialPanelLayout::AreaUpgradeTitle);
    if (!area)
        return;
    const Size& size = area->getContentSize();
    // The height is a share of the area's height, measured from its lower edge, and the caption is
    // centred across the width.
    const auto add = [area, &size](const std::string& line, int fontSize, float height)
    {
        CFontManager::fontConfig font = CFontManager::shareFontManager()->getDialogTitleFont();
        font.size = CFontManager::shareFontManager()->getFontSize(static_cast<float>(fontSize));
        Label* const label = makeCaption(line, font, {size.width, 1.6f * size.height});
        label->setPosition(size.width / 2, height * size.height);
        area->addChild(label);
        return label;
    };
    // The old lines go first, so that a second call replaces them. m_titleLabel is set right
    // afterwards, since the label it named has just left the area.
    area->removeAllChildren();
    // In an area 100 high, a lone title sits at 30. With a subtitle it moves up to 70, and the
    // subtitle goes to -10, just below the area.
    m_titleLabel = add(text, 13, subtitle.empty() ? 0.3f : 0.7f);
    if (!subtitle.empty())
        add(subtitle, 12, -0.1f);
}

void IncompleteLevelUpUI::initTipsBtn()
{
    if (Node* const button = m_layout.getTipsButton())
        button->setVisible(m_area->m_areaData->isVariSizeCombinableBase());
}

void IncompleteLevelUpUI::showGuide()
{
    showSlides("Guide_machine.ccbi", {localized("machine_upgrade_tutorial_title")});
}

void IncompleteLevelUpUI::addTipLabelForCollectMachine()
{
    const auto* const machine = dynamic_cast<const CollectMachine*>(m_area.get());
    Node* const button = m_layout.getFinishButton();
    Node* const cards = m_layout.getArea(MaterialPanelLayout::AreaCards);
    if (!machine || !button || !cards)
        return;
    CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    font.size = CFontManager::shareFontManager()->getFontSize(15);
    font.color = {84, 37, 1};
    const Size& size = button->getContentSize();
    Label* const tip = makeCaption(textWithInt("collect_machine_levelup", machine->getUpgradeLevel()), font,
                                   {1.5f * size.width, 0.5f * size.height});
    const float height = tip->getContentSize().height;
    // The tip is a child of the card area but has to stand above the button, so the area's
    // position is subtracted. This relies on both having the same parent. With the button at 100,
    // the area at 300 and a tip 20 high, y is 100 + 16 - 300 = -184.
    tip->setPosition(button->getPositionX() - cards->getPositionX(),
                     button->getPositionY() + 0.8f * height - cards->getPositionY());
    cards->addChild(tip);
    m_layout.keepHigh();
    // The button makes room by moving down, 14 for a tip 20 high. This must follow the placing of
    // the tip, which was measured from the old position.
    button->setPositionY(button->getPositionY() - 0.7f * height);
}

// What is missing

int IncompleteLevelUpUI::checkPriceType()
{
    // Each open card adds the bit of its currency, so cards in different currencies give a mix
    // that isOneCurrency() can tell from a single one. When all cards are complete the result is
    // 0.
    int types = 0;
    for (const auto& cell : m_cells)
        if (!cell->isCompleted())
            types |= getPriceTypeOf(cell->getPriceType());
    return types;
}

bool IncompleteLevelUpUI::checkCanSkipByRc()
{
    // Complete cards don't stand in the way, but a single open card that can't be skipped rules
    // out paying for the whole.
    return std::all_of(m_cells.begin(), m_cells.end(),
                       [](const auto& cell) { return cell->isCompleted() || cell->canSkipByRc(); });
}

int IncompleteLevelUpUI::getTotalRemainingPrice()
{
    int total = 0;
    // Open cards that can't be skipped are left out, so the sum is the full price only while
    // checkCanSkipByRc() is true. Open cards at 12 and 8 beside one that can't be skipped give 20.
    for (const auto& cell : m_cells)
        if (!cell->isCompleted() && cell->canSkipByRc())
            total += cell->getTotalSkipRcCount();
    return total;
}

PayMethod IncompleteLevelUpUI::getFinishPrice()
{
    const int priceType = checkPriceType();
    // An empty PayMethod means that there is no offer, and callers look for kPropertyInvaild to
    // find out. Mixed currencies end here as well, because their prices can't be added up.
    if (!isOneCurrency(priceType) || !checkCanSkipByRc())
        return {};
    return {priceType == PriceTypeTc ? kPropertyTradeCurrency : kPropertyRc, getTotalRemainingPrice()};
}

bool IncompleteLevelUpUI::checkIsCompleted()
{
    if (!m_area)
        return false;
    // Any of three things will do: construction has ended since the panel opened, the level has
    // passed the recorded one, or each card is complete. With level 3 recorded, a present level of
    // 4 is enough whatever the cards say. A panel without cards passes the last test too.
    const AreaData& record = *m_area->m_areaData;
    return (m_wasUnderConstruction && !record.isUnderConstruction()) || record.getUpgradeLevel() > m_recordedLevel ||
           std::all_of(m_cells.begin(), m_cells.end(), [](const auto& cell) { return cell->isCompleted(); });
}

// The finish button

void IncompleteLevelUpUI::updateMenuItem()
{
    Node* const button = m_layout.getFinishButton();
    if (!button)
        return;
    const int priceType = checkPriceType();
    // This is the same condition as in getFinishPrice(). The two must stay in step, because
    // menuCallBack() compares the price on the button with a fresh one.
    m_layout.showFinishButton(checkCanSkipByRc() && isOneCurrency(priceType));
    if (!button->isVisible())
        return;
    m_layout.writePriceOnFinishButton(getTotalRemainingPrice(), priceType == PriceTypeTc);
}

void IncompleteLevelUpUI::completeWarehouse()
{
    // Only the layout changes here. The upgrade ends when the player presses the button, as
    // menuCallBack() takes ButtonFinishByFriends in the same way as ButtonFinish.
    m_layout.showFinishedByFriends("FINISH_BUILDING");
}

void IncompleteLevelUpUI::menuCallBack(engine::Object* sender)
{
    // Presses are dropped until the panel has appeared and once it is closing, so no button acts
    // on a panel that is half there.
    if (!hasShowed() || willBeClosed())
        return;
    playClick();
    // The buttons share this one handler and are told apart by tag. The cast relies on the sender
    // being a node.
    const int tag = static_cast<Node*>(sender)->getTag();
    if (tag == MaterialPanelLayout::ButtonClose)
        return onMenuItemClose(sender);
    if (!m_area) // it has gone meanwhile
        return;
    // Whatever is neither close nor finish counts as the tips button.
    if (tag != MaterialPanelLayout::ButtonFinish && tag != MaterialPanelLayout::ButtonFinishByFriends)
        return showGuide();
    // With nothing left to pay for, the upgrade ends at no cost: a feature gets a payment of 0,
    // and any other object is saved as finished by invitation.
    if (checkIsCompleted())
    {
        if (!isLevelupFeature())
            save("inviteObject", "finish_invite_object");
        else if (m_callback)
            m_callback->levelupBySpendRC(0);
        return buildingCompletedAction();
    }
    m_askedPrice = getFinishPrice();
    // If the button says 20 and the cards now come to 35, this press only rewrites the button, and
    // the player has to press again at the new price. The price asked is kept for the check in
    // spendRCToComplete().
    if (m_askedPrice != m_layout.getFinishPrice()) // an offer has ended
        return updateMenuItem();
    if (m_askedPrice.currency != kPropertyInvaild)
        RCConsumeReminder::instance()->showReminderIfNeeded(m_askedPrice.price,
                                                            {this, &IncompleteLevelUpUI::spendRCToComplete},
                                                            m_askedPrice.currency == kPropertyTradeCurrency);
}

void IncompleteLevelUpUI::spendRCToComplete()
{
    // Time may pass between the reminder and this call, so the price is worked out anew. If a card
    // was filled meanwhile and 35 has become 20, nothing is paid and the button shows the new
    // price.
    const PayMethod price = getFinishPrice();
    if (!m_area || price.currency == kPropertyInvaild)
        return;
    if (price != m_askedPrice)
        return updateMenuItem();
    // The list is made before anything is paid, because the payment can raise a feature's level,
    // and the cards need not tell afterwards what had been missing.
    std::vector<MissingPieces> bought;
    for (const auto& cell : m_cells)
        if (!cell->isCompleted())
            bought.push_back(cell->getMissingPieces());
    // The order matters: first the funds are checked, then the feature books its level, and the
    // pieces are paid for below. A feature that refuses leaves here before payForItem() has run.
    if (!checkFunds(price) || (isLevelupFeature() && (!m_callback || !m_callback->levelupBySpendRC(price.price))))
        return;
    for (const MissingPieces& pieces : bought)
        controllers()->getShopController()->payForItem(pieces.itemId, pieces.price, pieces.count);
    // A feature has told the server through its callback by now. An ordinary object has none, so
    // the spending and the finish are saved here as two actions, in this order.
    if (!isLevelupFeature())
    {
        save("finishItem", "finish_spend_rp_object");
        save("inviteObject", "finish_invite_object");
        deliverAll(*m_area->m_areaData);
    }
    // The text starts from the button, so it has to come before the next call, which closes the
    // panel.
    floatFromButton(m_layout.getFinishButton(), getSpentText(price), this);
    buildingCompletedAction();
}

void IncompleteLevelUpUI::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (index != AlertButtonOk)
        return;
    // The tag marks the question whose OK pays at once. OK in any other window, or with no window
    // given, leads to the currency shop.
    if (window && window->getTag() == finishQuestion)
        return spendRCToComplete();
    GlobalData::instance()->rcPurchaseEntry.clear();
    GameScene::sharedInstance()->showRcTabInShop();
}

// The end of the upgrade

void IncompleteLevelUpUI::save(const char* type, const char* method, engine::Dictionary* parameters)
{
    // The record is read without a test, so m_area must be set. Each caller has made sure of that,
    // directly or through checkIsCompleted().
    QMGameStateController::instance()->saveAction(m_area->m_areaData, type, method, parameters, 0, 1, true);
}

// True means that the upgrade is over and the panel closes, now or in the next frame. Otherwise
// only the button is brought up to date with what is still missing.
bool IncompleteLevelUpUI::checkForCompleteBuilding(int itemId, int count, bool saves)
{
    if (!checkIsCompleted())
    {
        updateMenuItem();
        return false;
    }
    // Whoever put the last material in has seen to the rest.
    if (!saves)
    {
        // The delay lets the caller finish its work while the panel is still in place.
        scheduleOnce({this, &IncompleteLevelUpUI::closeNextFrame}, 0);
        return true;
    }
    if (isLevelupFeature())
    {
        // The true stands for a level known to be complete, which was settled above. The base
        // class then levels up without asking the context again.
        if (m_callback)
            m_callback->buyItemForLevelup(itemId, count, true);
    }
    else
    {
        save("buyoneitem", "spend_rp",
             actionParameters({{"id", std::to_string(itemId)}, {"from", std::to_string(m_area->getId())}}));
        save("inviteObject", "finish_invite_object");
    }
    buildingCompletedAction();
    return true;
}

void IncompleteLevelUpUI::closeNextFrame(float)
{
    close();
}

void IncompleteLevelUpUI::buildingCompletedAction()
{
    // Closing lets the scene drop the panel, so these references keep it and its object alive
    // until the method is over.
    const engine::Ref<IncompleteLevelUpUI> self(this);
    const engine::Ref<AreaBase> object(m_area);
    if (object && !isLevelupFeature()) // a feature heard of its level when it was paid
    {
        // The custom actions run first, while an object that was under construction still counts
        // as such.
        object->performCustomActions(1);
        object->setUnderConstruction(false);
    }
    close();
}

void IncompleteLevelUpUI::close()
{
    // m_reopensMachineList is read after the scene has let go of the panel, which this reference
    // makes possible.
    const engine::Ref<IncompleteLevelUpUI> self(this);
    GameScene::sharedInstance()->closeIncompleteUI(panelName);
    if (m_reopensMachineList)
        CLuaHelper::executeGlobalFunction("machine/controller.lua", "ShowAllMachineUpgradeLayer");
    else
        GameScene::sharedInstance()->reopenBeautyShopLayerIfNeed();
}

bool IncompleteLevelUpUI::respondToBackBtn()
{
    // The back button takes the same way as the close button, but without a sender, so
    // onMenuItemClose() has to accept null.
    onMenuItemClose(nullptr);
    return true;
}

void IncompleteLevelUpUI::onEnter()
{
    CBaseLayer::onEnter();
    willShow();
    getApp()->getAudioService()->playEffect("panel_open.mp3");
}

void IncompleteLevelUpUI::onExit()
{
    // This happens here and not in close(), so that the warehouse is also resumed when the panel
    // leaves the scene in some other way.
    if (WarehousePanelLayer* const warehouse = WarehousePanelLayer::getSavedWarehouseLayer())
        warehouse->resumeLayer();
    unloadTextureSheet("RcPromotion");
    unloadTextureSheet("CruiserOrder");
    CBaseLayer::onExit();
}

// Other ways to the materials

void IncompleteLevelUpUI::askFriend(int itemId, int count)
{
    playClick();
    int level = 0;
    int value = 0;
    // A free special gift leads to the choice of a friend, and the count is not passed on.
    // Everything else is asked for by a chat message with the item and the count.
    if (CGiftService::instance()->isFreeSpecialGift(itemId, level, value))
        return GameScene::sharedInstance()->showSelectFriendLayer(anyFriend, std::to_string(itemId).c_str());
    CLuaHelper::executeGlobalFunction("chat/controller.lua", "ChatController_sendGiftMessage",
                                      {std::to_string(itemId), count});
}

void IncompleteLevelUpUI::showMachineGuideLayer(int itemId)
{
    // Item 0, an object that has gone and a feature are all passed over before the click is heard.
    if (itemId == 0 || !m_area || isLevelupFeature())
        return;
    playClick();
    GameScene::sharedInstance()->showCollectMachineLayer(m_area->getId(), itemId);
}

bool IncompleteLevelUpUI::checkIsNeedShowCollectMachine(int itemId)
{
    // Null for anything but a collect machine, and also when the controller has no data for it.
    // The answer is then false, as it is for a machine without rewards.
    CollectMachineData* const machine =
        dynamic_cast<CollectMachine*>(m_area.get())
            ? controllers()->getCollectController()->getCollectMachineData(m_area->getId())
            : nullptr;
    if (!machine)
        return false;
    const std::vector<CollectReward>& rewards = machine->getCollectRewards();
    return std::any_of(rewards.begin(), rewards.end(),
                       [itemId](const CollectReward& reward) { return reward.getRewardId() == itemId; });
}

// The bindings are set up during static initialisation. The quoted names are what scripts use, so
// changing one breaks the scripts that rely on it, even if the C++ member keeps its name.
static const auto tipsBinding = engine::ScriptClass<UpgradeTips>("Game", "UpgradeTips")
                                    .constructor<>()
                                    .field("text", &UpgradeTips::text)
                                    .field("title", &UpgradeTips::title);

static const auto binding =
    engine::ScriptClass<IncompleteLevelUpUI, CBaseLayer>("Game", "IncompleteLevelUpUI")
        .constructor<AreaBase*, bool>()
        .method("completeWarehouse", &IncompleteLevelUpUI::completeWarehouse)
        .method("askFriend", &IncompleteLevelUpUI::askFriend)
        .method("buildingCompletedAction", &IncompleteLevelUpUI::buildingCompletedAction)
        .method("createReqAndObtMaterialDict", &IncompleteLevelUpUI::createReqAndObtMaterialDict)
        .method("preSkipUsingRC", &IncompleteLevelUpUI::preSkipUsingRC)
        .function("refreshUpgradeMaterialIcon", &IncompleteLevelUpUI::refreshUpgradeMaterialIcon)
        .function("getCondTips", &IncompleteLevelUpUI::getCondTips);
