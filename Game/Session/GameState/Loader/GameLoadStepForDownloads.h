#pragma once

#include "Engine/Base/Object.h"
#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Game/Session/GameState/Loader/CGameLoadStep.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Library/Debugging/CError.h"

/// The kinds of load for which resources are downloaded. Scripts know the numbers.
enum LoadStepMode
{
    LoadStepMode_Normal = 0,
    LoadStepMode_Light = 1,
    LoadStepMode_Fishing = 2,
    LoadStepMode_Visit = 3,
    LoadStepMode_SecondFarm = 4
};

/// The base of load steps that download many files: asks the player before much comes over a mobile network, and tells
/// the loading screens how far it is.
class GameLoadStepForDownloads : public CGameLoadStep,
                                 public Zentik::IResourceDownloadCollectionDelegate,
                                 public QMAlertWindowDelegate
{
public:
    GameLoadStepForDownloads(int type, LoadStepMode mode) : CGameLoadStep(type), m_downloads(this), m_mode(mode) {}
    ~GameLoadStepForDownloads() override;

    /// The player may download over a mobile network, or quits the game.
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;

    /// The error of a resource that the game can't do without.
    static Zentik::CError describeFailure(Zentik::CRemoteResource* resource, Zentik::CResourceWebRequest* request);

protected:
    /// Empties the batch for a new attempt.
    void clearDownloads();
    /// Begins at once, or when the player agrees.
    void startDownloads();
    void showProgress();
    /// The first resource that can't be missed and didn't come ends the step. Whether this was the one.
    bool endForFailure(bool success, Zentik::CRemoteResource* resource, Zentik::CResourceWebRequest* request);

    Zentik::CResourceDownloadCollection m_downloads;
    LoadStepMode m_mode;
    bool m_hasFailed = false;

private:
    bool mustAsk() const;
    void ask();
    void dropQuestion();

    engine::Weak<QMAlertWindow> m_question;
};
