/*
 * Hands a tap on to a building after telling it which product to preselect. The product is set
 * before the end of the touch is forwarded, so whatever the building opens can find it chosen. A
 * ProductionHouse or a CWorkshop gets it only if the building took the touch at its beginning, a
 * LuaMapObject in either case.
 */
#include "Game/Guides/Pointers/CFocusAndGuideProduceLayer.h"

#include "Game/Farm/Scene/GameScene.h"
#include "Game/Houses/ProductionHouse/ProductionHouse.h"
#include "Game/Houses/Workshop/CWorkshop.h"
#include "Game/Objects/LuaMapObject.h"

CFocusAndGuideProduceLayer* CFocusAndGuideProduceLayer::create(AreaBase* area, int productId)
{
    // A null area fails in init(), and then there is no guide to take the product.
    CFocusAndGuideProduceLayer* const guide = engine::make<CFocusAndGuideProduceLayer>(area);
    if (guide)
        guide->m_productId = productId;
    return guide;
}

void CFocusAndGuideProduceLayer::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // The building's reaction or the closing below can release the guide and the building; both
    // references last until the method is done.
    const engine::Ref<CFocusAndGuideProduceLayer> self(this);
    const engine::Ref<AreaBase> area = m_area.get();
    auto* const scripted = dynamic_cast<LuaMapObject*>(area.get());
    if (m_areaHandlesTouch)
    {
        if (auto* const house = dynamic_cast<ProductionHouse*>(area.get()))
            house->setSelcectProduct(house->getId(), m_productId);
        if (auto* const workshop = dynamic_cast<CWorkshop*>(area.get()))
            workshop->setSelcectProduct(m_productId);
    }
    if (scripted)
        scripted->onGuideProduct(m_productId);
    if (area && (m_areaHandlesTouch || scripted))
        area->ccTouchEnded(touch, event);
    GameScene::sharedInstance()->closeFocusAreaBaseLayer();
}
