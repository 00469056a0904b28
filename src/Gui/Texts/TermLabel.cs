namespace Vornhale.Gui;

/// <summary>Fills the label on its object with the text of a term, in whatever language is chosen.</summary>
public sealed class TermLabel : Component
{
    public string term = "";

    protected override void OnEnabled()
    {
        LocManager.LanguageChanged += Fill;
        Fill();
    }

    protected override void OnDisabled() => LocManager.LanguageChanged -= Fill;

    public void Show(string newTerm)
    {
        term = newTerm;
        Fill();
    }

    void Fill() => GUIUtils.SetTerm(Object.Get<Label>(), term);
}
