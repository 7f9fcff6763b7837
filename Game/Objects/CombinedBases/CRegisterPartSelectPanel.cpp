/*
 * Turns the strip of parts into a picker for the gallery, with the base itself as the first icon.
 * It reuses the parent's layout and touch handling but replaces what a tap and closing do: the
 * item goes to the collection house and nothing is detached.
 */
#include "Game/Objects/CombinedBases/CRegisterPartSelectPanel.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/CombinedBases/CombineData.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Widget/IconNode.h"

CRegisterPartSelectPanel* CRegisterPartSelectPanel::create(CombineData* record)
{
    auto* const panel = new CRegisterPartSelectPanel;
    panel->m_tip = Zentik::localized("gallery_upgrader_regist_tips");
    // Fails on a null record, where the parent would go on with oid 0 as a list.
    return engine::autoreleased(panel, record && panel->build(record->getBaseOid(), nullptr));
}

std::vector<CPartSelectPanel::Entry> CRegisterPartSelectPanel::getEntries()
{
    std::vector<Entry> entries = CPartSelectPanel::getEntries();
    // The tag here is the base's oid, not a slot. That does no harm because onPartSelected() below
    // reads the item id instead.
    entries.insert(entries.begin(), {m_baseOid, GlobalData::instance()->getObjectItemIdByOid(m_baseOid)});
    return entries;
}

void CRegisterPartSelectPanel::onPartSelected(IconNode* icon)
{
    CCollectionHouse* const house = CCollectionHouse::sharedInstance();
    if (!house)
        return;
    const int itemId = icon->getItemId();
    // A refusal floats up from the icon's top edge and leaves the panel open for another choice.
    if (const char* const refusal = house->getRefusal(itemId))
    {
        const engine::Size& size = icon->getContentSize();
        QMAnimation::showAnimatedLabel(Zentik::localized(refusal),
                                       icon->convertToWorldSpace({size.width / 2, size.height}), {255, 255, 255},
                                       GameScene::sharedInstance());
        return;
    }
    house->showRegisterAlert(itemId);
    willClose();
}

void CRegisterPartSelectPanel::close()
{
    // Does not call the parent's close(), which is the one that detaches parts. The reference
    // keeps the panel alive through closePanel().
    const engine::Ref<CRegisterPartSelectPanel> keep(this);
    GameScene::sharedInstance()->closePanel("CRegisterPartSelectPanel");
    if (getParent())
        removeFromParent();
}
