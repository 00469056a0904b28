/*
 * Writes an address to the label whenever it is set, and keeps the address object for callers;
 * null empties the text.
 */
using System.Net;

namespace Vornhale.Gui;

/// <summary>One address of this computer.</summary>
public sealed class GUIElement_NetAddress : GUIElement_Base
{
    public Label? addressLabel;

    IPAddress? m_ip;

    public IPAddress? IP
    {
        get => m_ip;
        set
        {
            m_ip = value;
            if (addressLabel is not null) addressLabel.text = value?.ToString() ?? "";
        }
    }
}
