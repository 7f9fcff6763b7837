#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Node.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <string>

class AddSprinklerUI;
class AreaBase;
class StoreData;

/// The sprinkler on sale, with its buttons to buy one and to ask a friend for one.
class AddSprinklerUICell : public engine::Node, public QMAlertWindowDelegate, public engine::has_slots
{
public:
    AddSprinklerUICell(int index, AreaBase* well, AddSprinklerUI* panel);
    ~AddSprinklerUICell() override;

    AddSprinklerUI* getOwner() const { return m_pOwner; }
    void setOwner(AddSprinklerUI* panel) { m_pOwner = panel; }
    void buy(engine::Object* sender);
    void invite(engine::Object* sender);
    void confirmToBuy(StoreData* item);
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

protected:
    void createCellAppropriateButtons(const std::string& itemId, AreaBase* well, engine::Node* background);
    void startDownloadCall(int itemId, engine::Node* background);
    void internetImageReady(const char* path, const char* name, const char* kind);
    void setIconImage(const char* path);

private:
    AddSprinklerUI* m_pOwner; ///< the panel that the cell stands in
    engine::Weak<AreaBase> m_pWell;
    std::string m_itemIdText;
    engine::Ref<engine::Object> m_pPendingSender;
};
